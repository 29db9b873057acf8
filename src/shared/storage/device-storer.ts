import { Datadog } from '@/shared/monitoring/datadog';
import { keyValueStore } from '@/shared/platform/key-value-store';

function reporting<T>(operation: string, key: string, run: () => T): T {
  try {
    return run();
  } catch (error) {
    Datadog.logError(`DeviceStorer: Failed to ${operation}`, {
      key,
      ...(error instanceof Error && { error }),
    });
    throw error;
  }
}

/** Small texts that outlive the app's run. Not encrypted: tokens live in the secure store. */
export const DeviceStorer = {
  setItem: (key: string, value: string) =>
    reporting('setItem', key, () => keyValueStore().set(key, value)),
  getItem: (key: string): string | null =>
    reporting('getItem', key, () => keyValueStore().getString(key) ?? null),
  removeItem: (key: string) => reporting('removeItem', key, () => void keyValueStore().remove(key)),
};
