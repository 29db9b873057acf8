import { keyValueStore } from './key-value-store';

const key = 'launch-link-is-spent';

/** The phone names the link that launched the app at each start of its scripts, also at one that leaves it. */
export const leaveLaunchLink = () => keyValueStore().set(key, true);

/** Whether the app has just started anew to leave that link behind. Says so once. */
export function hasLeftLaunchLink(): boolean {
  const hasLeft = keyValueStore().getBoolean(key) ?? false;
  if (hasLeft) keyValueStore().remove(key);
  return hasLeft;
}
