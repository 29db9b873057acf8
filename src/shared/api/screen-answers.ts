import { createContext } from 'react';
import { createStore, type StoreApi } from 'zustand';

/** Asks again; settles once the server has answered or failed. */
type Refresh = () => Promise<unknown>;

/** What the API has told a screen. */
export type ScreenAnswers = {
  /** Those whose answers may no longer be so, because the server can't be asked, or is slow. */
  outdated: StoreApi<readonly Refresh[]>;
};

/** What is outdated is told to the screen around, where that has the page of this one. */
export const createScreenAnswers = (around?: ScreenAnswers | null): ScreenAnswers => ({
  outdated: around?.outdated ?? createStore<readonly Refresh[]>(() => []),
});

export const ScreenAnswersContext = createContext<ScreenAnswers | null>(null);
