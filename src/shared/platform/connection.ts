import { addNetworkStateListener } from 'expo-network';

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
