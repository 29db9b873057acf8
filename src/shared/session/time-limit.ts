/** A phone's requests have no limit of their own: a server that stays silent would hold them for ever. */
const DEFAULT_LIMIT_MS = 10_000;

/** Gives work that waits for a server 10 s, unless told otherwise; the signal then stops it. */
export function withTimeLimit<Result>(
  work: (signal: AbortSignal) => Promise<Result>,
  limitMs = DEFAULT_LIMIT_MS,
): Promise<Result> {
  const controller = new AbortController();
  let timer: ReturnType<typeof setTimeout>;
  const limit = new Promise<never>((_, reject) => {
    timer = setTimeout(() => {
      reject(new Error(`No answer within ${limitMs / 1000} s`));
      controller.abort();
    }, limitMs);
  });
  return Promise.race([work(controller.signal), limit]).finally(() => clearTimeout(timer));
}
