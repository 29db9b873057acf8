import { Datadog } from '@/shared/monitoring/datadog';
import { keyValueStore } from '@/shared/platform/key-value-store';

const report = (operation: string, key: string, error: unknown) =>
  Datadog.logError(`DeviceStorer: Failed to ${operation}`, {
    key,
    ...(error instanceof Error && { error }),
  });

function reporting<T>(operation: string, key: string, run: () => T): T {
  try {
    return run();
  } catch (error) {
    report(operation, key, error);
    throw error;
  }
}

/** Small texts that outlive the app's run. Not encrypted: tokens live in the secure store. */
export const DeviceStorer = {
  /** Never fails for want of room: what a full phone refuses is known until the app ends. */
  setItem: (key: string, value: string) =>
    reporting('setItem', key, () =>
      keyValueStore().setItem(key, value, (error) => report('setItem', key, error)),
    ),
  getItem: (key: string): string | null =>
    reporting('getItem', key, () => keyValueStore().getItem(key) ?? null),
  keys: () => keyValueStore().keys(),
  removeItem: (key: string) => reporting('removeItem', key, () => keyValueStore().removeItem(key)),
};
