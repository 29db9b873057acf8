import { withTimeLimit } from '@/shared/platform/time-awake';
import { Datadog } from '@/shared/monitoring/datadog';
import { onReconnect } from '@/shared/platform/connection';
import { DeviceStorer } from '@/shared/storage/device-storer';
import { ResidentStorer } from '@/shared/storage/resident-storer';

const CLEANUP_LIMIT_MS = 3_000;
const OWNER_KEY = 'owner';
const UNFINISHED_KEY = 'sign-out-is-unfinished';

type Cleanup = () => unknown;
const cleanups = new Set<Cleanup>();

/**
 * Adds something that ends or is deleted at every sign-out. `start-up` adds what an earlier run of the app
 * may have left.
 */
export const onSignOut = (clear: Cleanup) => void cleanups.add(clear);

/** Notes that a sign-out has begun: when the app ends during it, the next start finishes it. */
export const noteSignOut = (): Promise<boolean> =>
  run(() => DeviceStorer.setItem(UNFINISHED_KEY, 'true'));

/**
 * Every sign-out runs this, whether the resident asked for it or the servers did. Drafts and unsent messages
 * stay. Never fails, and takes a few seconds at most.
 */
export async function clearPhone(): Promise<void> {
  await noteSignOut();
  const areDone = await Promise.all([...cleanups].map(run));
  if (areDone.every(Boolean)) {
    await run(() => DeviceStorer.removeItem(UNFINISHED_KEY));
  } else {
    // Without a network, the push service can't be told to stop: that is done once there is one.
    const stop = onReconnect(() => {
      stop();
      void finishClearing();
    });
  }
}

/** Finishes a sign-out during which the app ended or had no network. Does nothing after another sign-in. */
export const finishClearing = (): Promise<boolean> =>
  run(() => DeviceStorer.getItem(UNFINISHED_KEY) && clearPhone());

async function run(clear: Cleanup): Promise<boolean> {
  try {
    await withTimeLimit(async () => clear(), CLEANUP_LIMIT_MS);
    return true;
  } catch (error) {
    Datadog.logWarn('Auth: Something stays on the phone after a sign-out', { error });
    return false;
  }
}

/** When somebody else signs in, deletes all that the last resident has left, also their drafts. */
export const takeOverPhone = (userId: string): Promise<boolean> =>
  run(async () => {
    const owner = ResidentStorer.getItem(OWNER_KEY);
    // After "Log out", nobody knows whose the rest is, so it is deleted too.
    const isLeft = owner === undefined && DeviceStorer.getItem(UNFINISHED_KEY) !== null;
    if (isLeft || (owner !== undefined && owner !== userId)) {
      ResidentStorer.clear();
      await clearPhone();
    }
    ResidentStorer.setItem(OWNER_KEY, userId);
    DeviceStorer.removeItem(UNFINISHED_KEY);
  });
