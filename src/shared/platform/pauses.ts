import { AppState } from 'react-native';
import { onReconnect } from './connection';

const LONGEST_MS = 5 * 60_000;

/**
 * The pauses of whoever asks until there is an answer. Each may be twice as long as the one before, and chance
 * decides: phones that all ask every few seconds would keep down a server that tries to come up. A new network,
 * the resident's return and the signal end a pause at once, and the next ones are short again.
 */
export function createPauses(firstMs = 5_000) {
  let mostMs = firstMs;
  return (signal?: AbortSignal) =>
    new Promise<void>((resolve) => {
      const end = (nextMs: number) => {
        mostMs = nextMs;
        clearTimeout(timer);
        stopListening();
        subscription.remove();
        signal?.removeEventListener('abort', endNow);
        resolve();
      };
      const endNow = () => end(firstMs);
      const timer = setTimeout(
        () => end(Math.min(2 * mostMs, LONGEST_MS)),
        firstMs + Math.random() * (mostMs - firstMs),
      );
      const stopListening = onReconnect(endNow);
      const subscription = AppState.addEventListener('change', (state) => {
        if (state === 'active') endNow();
      });
      signal?.addEventListener('abort', endNow);
      if (signal?.aborted) endNow();
    });
}
