import { Datadog } from '@/shared/monitoring/datadog';
import { openStore } from '@/shared/platform/key-value-store';

let store: ReturnType<typeof openStore> | undefined;
const residentStore = () => (store ??= openStore('resident-storer'));

const listeners = new Set<() => void>();

/** What the phone keeps for whoever is signed in. "Logout" removes it all. */
export const ResidentStorer = {
  /** Never fails for want of room: what a full phone refuses is known until the app ends. */
  setItem: (key: string, value: string) =>
    residentStore().setItem(key, value, (error) =>
      Datadog.logError('ResidentStorer: Failed to setItem', { error }),
    ),
  getItem: (key: string): string | undefined => residentStore().getItem(key),
  removeItem: (key: string) => residentStore().removeItem(key),
  /** What can't be read, as after a broken write, counts as nothing. */
  getList<Item>(key: string): Item[] {
    try {
      const list = JSON.parse(ResidentStorer.getItem(key) ?? '');
      return Array.isArray(list) ? list : [];
    } catch {
      return [];
    }
  },
  setList(key: string, list: readonly unknown[]) {
    if (list.length > 0) ResidentStorer.setItem(key, JSON.stringify(list));
    else ResidentStorer.removeItem(key);
  },
  clear: () => {
    residentStore().clear();
    listeners.forEach((listen) => listen());
  },
  /** For what holds a copy of it. */
  onClear: (listener: () => void) => void listeners.add(listener),
};
