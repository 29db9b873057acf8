import { DeviceStorer } from '@/shared/storage/device-storer';

const keyOf = (residencyId: string) => `${residencyId}-renewalNotificationDismissed`;

// The store reports what fails. Nobody needs an error page for it.

/** Whether the resident has closed the notice of this home's offers. Where that can't be told, it counts as closed. */
export function isDismissed(residencyId: string): boolean {
  try {
    return Boolean(DeviceStorer.getItem(keyOf(residencyId)));
  } catch {
    return true;
  }
}

export function noteDismissal(residencyId: string) {
  try {
    DeviceStorer.setItem(keyOf(residencyId), 'true');
  } catch {
    // The notice may come again.
  }
}
