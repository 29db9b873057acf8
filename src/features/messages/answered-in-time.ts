import { withTimeLimit } from '@/shared/session/time-limit';

/**
 * For mutations whose result is shown before the answer. Nobody waits for ever for a connection that has
 * died, and the cache hands the answers of such mutations out together: one would hold up all others.
 */
export const answeredInTime = {
  fetch: (url: RequestInfo | URL, options?: RequestInit) =>
    withTimeLimit((signal) => fetch(url, { ...options, signal }), 30_000),
};
