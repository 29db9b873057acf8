/** A phone's requests have no limit of their own: a server that stays silent would hold them for ever. */
const DEFAULT_LIMIT_MS = 10_000;

/**
 * After a phone's sleep every timer is due at once. Counted in steps, the time asleep is left out, and an
 * answer that came meanwhile still finds somebody waiting.
 */
const STEP_MS = 1_000;

/** Gives work that waits for a server 10 s, unless told otherwise; the signal then stops it. */
export function withTimeLimit<Result>(
  work: (signal: AbortSignal) => Promise<Result>,
  limitMs = DEFAULT_LIMIT_MS,
): Promise<Result> {
  const controller = new AbortController();
  let timer: ReturnType<typeof setTimeout>;
  const limit = new Promise<never>((_, reject) => {
    const wait = (leftMs: number) => {
      timer = setTimeout(() => {
        if (leftMs > STEP_MS) return wait(leftMs - STEP_MS);
        reject(new Error(`No answer within ${limitMs / 1000} s`));
        return controller.abort();
      }, STEP_MS);
    };
    wait(limitMs);
  });
  return Promise.race([work(controller.signal), limit]).finally(() => clearTimeout(timer));
}
