import { keyValueStore } from './key-value-store';

const key = 'launch-link-is-spent';

/**
 * When the app restarts to leave a link behind, the phone still names that link as the one that launched it.
 */
export const leaveLaunchLink = () => keyValueStore().setItem(key, 'true');

/** Whether the app has just started anew to leave that link behind. Says so once. */
export function hasLeftLaunchLink(): boolean {
  const hasLeft = keyValueStore().getItem(key) !== undefined;
  if (hasLeft) keyValueStore().removeItem(key);
  return hasLeft;
}
