import { withTimeLimit } from '@/shared/session/time-limit';

/**
 * Nobody waits for ever for a connection that has died. The cache hands out the answers of mutations
 * that it has shown before their answer together, so each of those needs this too: one would hold up all
 * others.
 */
export const answeredInTime = {
  fetch: (url: RequestInfo | URL, options?: RequestInit) =>
    withTimeLimit((signal) => fetch(url, { ...options, signal }), 30_000),
};
