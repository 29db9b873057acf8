import { withTimeLimit } from '@/shared/api/time-limit';
import { Datadog } from '@/shared/monitoring/datadog';
import { ResidentStorer } from '@/shared/storage/resident-storer';

const LIMIT_MS = 3_000;
const OWNER_KEY = 'owner';

type Clearing = () => unknown;
const clearings = new Set<Clearing>();

/**
 * Adds what has to end, or to be deleted, whenever somebody is signed out, by whatever. `start-up` names
 * what may have been left by an earlier run of the app.
 */
export const onSignOut = (clear: Clearing) => void clearings.add(clear);

/**
 * Every sign-out runs this, whether the resident asked for it or the servers did. What the resident has
 * typed or sent isn't touched: it waits for them. Never fails, and holds nobody up for long.
 */
export async function clearPhone(): Promise<void> {
  await Promise.all([...clearings].map(run));
}

async function run(clear: Clearing) {
  try {
    await withTimeLimit(async () => clear(), LIMIT_MS);
  } catch (error) {
    Datadog.logWarn('Auth: Something stays on the phone after a sign-out', { error });
  }
}

/** Whoever signs in finds nothing that somebody else has left, not even what waits for its owner. */
export async function takeOverPhone(userId: string): Promise<void> {
  const owner = ResidentStorer.getItem(OWNER_KEY);
  if (owner !== undefined && owner !== userId) {
    ResidentStorer.clear();
    await clearPhone();
  }
  ResidentStorer.setItem(OWNER_KEY, userId);
}
