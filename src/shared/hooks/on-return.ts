import { AppState } from 'react-native';

/** A shorter absence doesn't count, as when the phone asks for a permission. */
const AWAY_MS = 60_000;

/** Calls back when the resident returns to the app, as after the phone was asleep. Returns the way to stop that. */
export function onReturn(listener: () => void): () => void {
  // What opens while the resident is away hasn't seen them leave.
  let leftAt = AppState.currentState === 'active' ? undefined : Date.now();
  const subscription = AppState.addEventListener('change', (state) => {
    if (state !== 'active') {
      leftAt ??= Date.now();
      return;
    }
    const wasAway = leftAt !== undefined && Date.now() - leftAt >= AWAY_MS;
    leftAt = undefined;
    if (wasAway) listener();
  });
  return () => subscription.remove();
}
