import { reloadAppAsync } from 'expo';

/** Starts the app's scripts again. */
export const reloadApp = (): Promise<void> => reloadAppAsync();
