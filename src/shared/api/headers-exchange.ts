import { makeOperation, mapExchange } from '@urql/core';
import { commonHeaders } from './common-headers';

/** A caller adds headers to one operation with `customHeaders` in its context. */
export const configuredFetchOptionsExchange = mapExchange({
  onOperation(operation) {
    const { fetchOptions, customHeaders } = operation.context;
    const { headers } = (typeof fetchOptions === 'function' ? fetchOptions() : fetchOptions) ?? {};
    return makeOperation(operation.kind, operation, {
      ...operation.context,
      fetchOptions: {
        headers: {
          ...(headers as Record<string, string> | undefined),
          ...commonHeaders(),
          ...customHeaders,
        },
      },
    });
  },
});
