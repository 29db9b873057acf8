import { reloadApp } from '@/shared/platform/reload';
import { DeviceStorer } from '@/shared/storage/device-storer';

const STARTED_AT_KEY = 'started-anew-at';
/** Even a slow phone asks for the first page by then. */
const LONGEST_START_MS = 10_000;

/** Starts the whole app again, at its first page. */
export async function startAnew() {
  DeviceStorer.setItem(STARTED_AT_KEY, String(Date.now()));
  await reloadApp();
}

/** The system gives such a start the link that launched the app once more: it has opened before. */
export function isStartedAnew(): boolean {
  const age = Date.now() - Number(DeviceStorer.getItem(STARTED_AT_KEY));
  // It lies ahead once the phone's clock was set back.
  return age >= 0 && age < LONGEST_START_MS;
}
