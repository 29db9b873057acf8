import { openStore } from './key-value-store';

const mockKept = new Map<string, string>();
let mockRoom = Infinity;
jest.mock('react-native-mmkv', () => ({
  createMMKV: () => ({
    getString: (key: string) => mockKept.get(key),
    set(key: string, value: string) {
      if (value.length > mockRoom) throw new Error('No space left');
      mockKept.set(key, value);
    },
    remove: (key: string) => mockKept.delete(key),
    getAllKeys: () => [...mockKept.keys()],
    clearAll: () => mockKept.clear(),
  }),
}));

test('a full phone refuses nothing to the app, and keeps nothing that is no longer true', () => {
  const onRefusal = jest.fn();
  const store = openStore('texts');
  store.setItem('owner', 'ana');
  store.setItem('draft', 'The tap');
  mockRoom = 0;

  for (const text of ['The tap dri', 'The tap drips']) store.setItem('draft', text, onRefusal);
  store.setItem('owner', 'ana', onRefusal);
  expect(store.getItem('draft')).toBe('The tap drips');
  expect(onRefusal).toHaveBeenCalledTimes(1);
  // As the next start finds it.
  expect([...mockKept]).toEqual([['owner', 'ana']]);

  store.removeItem('draft');
  expect(store.getItem('draft')).toBeUndefined();
  store.setItem('draft', 'The tap drips');
  mockRoom = Infinity;
  store.setItem('draft', 'The tap drips');
  expect(mockKept.get('draft')).toBe('The tap drips');
  mockRoom = 0;
  store.setItem('draft', 'Again');
  store.clear();
  expect(store.getItem('draft')).toBeUndefined();
});
