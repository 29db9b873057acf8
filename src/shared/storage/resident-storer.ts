import { createMMKV, type MMKV } from 'react-native-mmkv';

let store: MMKV | undefined;
const residentStore = () => (store ??= createMMKV({ id: 'resident-storer' }));

const listeners = new Set<() => void>();

/** What the phone keeps for whoever is signed in. "Logout" removes it all. */
export const ResidentStorer = {
  setItem: (key: string, value: string) => residentStore().set(key, value),
  getItem: (key: string): string | undefined => residentStore().getString(key),
  removeItem: (key: string) => void residentStore().remove(key),
  clear: () => {
    residentStore().clearAll();
    listeners.forEach((listen) => listen());
  },
  /** For what holds a copy of it. */
  onClear: (listener: () => void) => void listeners.add(listener),
};
