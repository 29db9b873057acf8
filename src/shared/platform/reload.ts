import { reloadAppAsync } from 'expo';
import { leaveLaunchLink } from './launch-link';

/** Starts the app's scripts again. */
export const reloadApp = (): Promise<void> => reloadAppAsync();

/** The same as at a launch by the app's own icon. */
export async function reloadAtHome(): Promise<void> {
  leaveLaunchLink();
  await reloadAppAsync();
}
