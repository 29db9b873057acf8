import { withTimeLimit } from '@/shared/api/time-limit';
import { Datadog } from '@/shared/monitoring/datadog';
import { onReconnect } from '@/shared/platform/connection';
import { DeviceStorer } from '@/shared/storage/device-storer';
import { ResidentStorer } from '@/shared/storage/resident-storer';

const LIMIT_MS = 3_000;
const OWNER_KEY = 'owner';
const UNFINISHED_KEY = 'sign-out-is-unfinished';

type Clearing = () => unknown;
const clearings = new Set<Clearing>();

/**
 * Adds what has to end, or to be deleted, whenever somebody is signed out, by whatever. `start-up` names
 * what may have been left by an earlier run of the app.
 */
export const onSignOut = (clear: Clearing) => void clearings.add(clear);

/** From now on the app may end at any moment, and its next start finishes what this one has begun. */
export const noteSignOut = (): Promise<boolean> =>
  run(() => DeviceStorer.setItem(UNFINISHED_KEY, 'true'));

/**
 * Every sign-out runs this, whether the resident asked for it or the servers did. What the resident has
 * typed or sent isn't touched: it waits for them. Never fails, and holds nobody up for long.
 */
export async function clearPhone(): Promise<void> {
  await noteSignOut();
  const areDone = await Promise.all([...clearings].map(run));
  if (areDone.every(Boolean)) {
    await run(() => DeviceStorer.removeItem(UNFINISHED_KEY));
  } else {
    // Without a network, the push service goes on sending.
    const stop = onReconnect(() => {
      stop();
      void finishClearing();
    });
  }
}

/** For an app that ended over it, or had no network. Whoever has signed in since is left alone. */
export const finishClearing = (): Promise<boolean> =>
  run(() => DeviceStorer.getItem(UNFINISHED_KEY) && clearPhone());

async function run(clear: Clearing): Promise<boolean> {
  try {
    await withTimeLimit(async () => clear(), LIMIT_MS);
    return true;
  } catch (error) {
    Datadog.logWarn('Auth: Something stays on the phone after a sign-out', { error });
    return false;
  }
}

/** Whoever signs in finds nothing that somebody else has left, not even what waits for its owner. */
export const takeOverPhone = (userId: string): Promise<boolean> =>
  run(async () => {
    const owner = ResidentStorer.getItem(OWNER_KEY);
    // The button "Log out" forgets whose the rest is.
    const isLeft = owner === undefined && DeviceStorer.getItem(UNFINISHED_KEY) !== null;
    if (isLeft || (owner !== undefined && owner !== userId)) {
      ResidentStorer.clear();
      await clearPhone();
    }
    ResidentStorer.setItem(OWNER_KEY, userId);
    DeviceStorer.removeItem(UNFINISHED_KEY);
  });
