/** Runs what nobody waits for as soon as the app has nothing else to do. */
export function whenIdle(run: () => void) {
  // Not every browser has it.
  if (typeof requestIdleCallback === 'undefined') setTimeout(run);
  else requestIdleCallback(run, { timeout: 2_000 });
}
