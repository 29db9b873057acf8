import { reloadAppAsync } from 'expo';

export const reloadApp = (): Promise<void> => reloadAppAsync();
