import { CombinedError, mapExchange } from '@urql/core';

/**
 * An API that refuses an input may repeat it in its error, which is logged and reported. Of what a caller
 * names as the `secret` in its context, as a card's token, nothing goes further than this.
 */
export const hideSecret = mapExchange({
  onResult(result) {
    const { operation, error } = result;
    const { secret } = operation.context;
    if (!secret || !error) return result;
    const graphQLErrors = error.graphQLErrors.map(({ message, extensions }) => ({
      message: message.replaceAll(secret, '…'),
      extensions: { code: extensions?.code },
    }));
    const { networkError } = error;
    return { ...result, error: new CombinedError({ networkError, graphQLErrors }) };
  },
});
