/*
 * Runs the session storage against a map in place of the phone's secure store, and reads back what
 * was written. The module remembers which tokens it stored last, and neither that nor the map is
 * reset between tests, so the tests build on one another in the order written. Writes pass through
 * a mock of their own, which lets a test count them or make one fail.
 */
import { Constants } from '@/shared/configuration/constants';
import { Datadog } from '@/shared/monitoring/datadog';
import { DeviceStorer } from '@/shared/storage/device-storer';
import {
  getSelectedUnitForUser,
  getStorage,
  setSelectedUnitForUser,
  setStorage,
} from './auth-storage';

const mockStore = new Map<string, string>();
const mockWrite = jest.fn((key: string, value: string) => void mockStore.set(key, value));
jest.mock('@/shared/platform/secure-store', () => ({
  secureStore: {
    getItem: (key: string) => mockStore.get(key) ?? null,
    setItem: (key: string, value: string) => mockWrite(key, value),
    deleteItem: async (key: string) => {
      // Puts the deletion off, so that one nobody waits for is still under way when the next call
      // comes.
      await null;
      mockStore.delete(key);
    },
  },
}));
const baseUrl = 'https://api.example';
const tokens = { accessToken: 'a', refreshToken: 'r', idToken: 'i' };

test('a session is stored whole, and a slow deletion never undoes a later sign-in', async () => {
  expect(getStorage()).toEqual({ keycloakTokens: null, baseUrl: Constants.defaultBaseUrl });
  // Not awaited: without the queue in setStorage, these deletions would end after the sign-in
  // below and take its tokens.
  void setStorage({ keycloakTokens: null, baseUrl });
  await setStorage({ keycloakTokens: tokens, baseUrl });
  expect(getStorage()).toEqual({ keycloakTokens: tokens, baseUrl });

  // Without a refresh token in the new set, the stored "r" has to stay.
  await setStorage({ keycloakTokens: { accessToken: 'b', idToken: 'j' }, baseUrl });
  expect(getStorage().keycloakTokens).toEqual({ ...tokens, accessToken: 'b', idToken: 'j' });
  mockStore.delete('refreshToken');
  expect(getStorage().keycloakTokens).toBeNull();
});

test('tokens are encrypted only when they are new, and again when that has failed', async () => {
  const session = { keycloakTokens: { ...tokens, accessToken: 'c' }, baseUrl };
  await setStorage(session);
  getStorage();
  mockWrite.mockClear();
  await setStorage(session);
  expect(mockWrite).not.toHaveBeenCalled();

  const logError = jest.spyOn(Datadog, 'logError').mockImplementation();
  const renewed = { keycloakTokens: { ...tokens, accessToken: 'd' }, baseUrl };
  // Only the first of the three writes throws. By then storedTokens is null, so the same tokens
  // count as new on the next call.
  mockWrite.mockImplementationOnce(() => {
    throw new Error('The phone is full');
  });
  await setStorage(renewed);
  expect(logError).toHaveBeenCalledTimes(1);
  logError.mockRestore();
  await setStorage(renewed);
  expect(getStorage()).toEqual(renewed);

  // A sign-out must also forget what was stored last, or the same tokens would be skipped
  // afterwards and nothing would be there to read.
  await setStorage({ keycloakTokens: null, baseUrl });
  await setStorage(renewed);
  expect(getStorage()).toEqual(renewed);
});

test('each user has a unit of their own, and an unreadable list is started anew', () => {
  setSelectedUnitForUser('maya', 'one');
  setSelectedUnitForUser('daniel', 'two');
  expect([getSelectedUnitForUser('maya'), getSelectedUnitForUser('daniel')]).toEqual([
    'one',
    'two',
  ]);
  const logError = jest.spyOn(Datadog, 'logError').mockImplementation();
  // The first text doesn't parse; the second does, but to a number instead of an object.
  for (const unreadable of ['{"maya', '7']) {
    DeviceStorer.setItem('user-selected-units', unreadable);
    expect(getSelectedUnitForUser('maya')).toBeNull();
    expect(logError).toHaveBeenCalledTimes(1);
    logError.mockClear();
  }
  setSelectedUnitForUser('maya', 'three');
  expect(getSelectedUnitForUser('maya')).toBe('three');
});
