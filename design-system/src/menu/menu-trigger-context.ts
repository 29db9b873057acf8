import { createContext } from 'react';

/** True inside a menu's trigger: there a field only shows its value, and the trigger takes the presses. */
export const MenuTriggerContext = createContext(false);
