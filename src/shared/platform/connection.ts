import { addNetworkStateListener, getNetworkStateAsync, type NetworkState } from 'expo-network';

const listeners = new Set<() => void>();
let isListening = false;

/** Calls back when the phone has a network again, or another one. Returns the way to stop that. */
export function onReconnect(listener: () => void): () => void {
  if (!isListening) {
    isListening = true;
    addNetworkStateListener(({ isConnected }) => {
      if (isConnected) [...listeners].forEach((listen) => listen());
    });
  }
  listeners.add(listener);
  return () => void listeners.delete(listener);
}

export type ConnectionReport = Pick<NetworkState, 'isConnected'>;

/** Says whether the phone has a network, now and at each change, for as long as the app runs. */
export function followConnection(listener: (report: ConnectionReport) => void) {
  let hasChanged = false;
  addNetworkStateListener((report) => {
    hasChanged = true;
    listener(report);
  });
  // The phone reports changes only. Where it can't say, a request finds out.
  getNetworkStateAsync()
    .catch(() => ({ isConnected: true }))
    .then((report) => hasChanged || listener(report));
}
