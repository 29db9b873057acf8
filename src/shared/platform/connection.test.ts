import type { NetworkState } from 'expo-network';
import { followConnection, isOffline, onReconnect } from './connection';

let mockReport: (state: NetworkState) => void;
jest.mock('expo-network', () => ({
  addNetworkStateListener: (listener: typeof mockReport) => void (mockReport = listener),
  getNetworkStateAsync: async () => ({ ...mockWifi }),
}));
const mockWifi = { type: 'WIFI', isConnected: true, isInternetReachable: true } as NetworkState;
const wifi = mockWifi;
const none = { type: 'NONE', isConnected: false, isInternetReachable: false } as NetworkState;

test('only a network that is new counts as one, not each change of the signal', async () => {
  const told = jest.fn();
  const followed = jest.fn();
  followConnection(followed);
  const stop = onReconnect(told);
  await null;
  expect(followed).toHaveBeenCalledTimes(1);
  for (const [state, isNew] of [
    [wifi, false],
    [none, false],
    [{ ...wifi, isInternetReachable: false }, true],
    [wifi, true],
    [{ ...wifi, isInternetReachable: false }, false],
    [{ ...wifi, type: 'CELLULAR' }, true],
    [{ ...wifi, type: 'CELLULAR' }, false],
  ] as [NetworkState, boolean][]) {
    told.mockClear();
    mockReport({ ...state });
    expect([state, told.mock.calls.length]).toEqual([state, isNew ? 1 : 0]);
    expect(isOffline()).toBe(!state.isConnected);
  }
  stop();
});
