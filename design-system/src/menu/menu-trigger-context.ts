import { createContext } from 'react';

/** Inside a menu's trigger a field only shows its value: the trigger is what is pressed. */
export const MenuTriggerContext = createContext(false);
