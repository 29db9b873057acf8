import { createContext } from 'react';

/** Asks again; settles once the server has answered or failed. */
type Refresh = () => Promise<unknown>;

/** What a screen has asked the API: pulling the screen down asks for all of it again. */
export const ScreenAnswersContext = createContext<Set<Refresh> | null>(null);
