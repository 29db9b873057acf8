import { Client, fetchExchange, type Exchange } from '@urql/core';
import { requestPolicyExchange } from '@urql/exchange-request-policy';
import { askAgainAfterProblem } from './ask-again-after-problem';
import { createAuthExchange, type SessionAccess } from './auth-exchange';
import { createCacheExchange } from './cache-exchange';
import { configuredFetchOptionsExchange } from './headers-exchange';
import { logExchange } from './log-exchange';
import { configuredScalarExchange } from './money-exchange';

const fiveMinutes = 300_000;

/** The stages between a screen and the network, in the order in which a request passes them. */
const baseExchanges = (): Exchange[] => [
  askAgainAfterProblem,
  requestPolicyExchange({
    ttl: fiveMinutes,
    shouldUpgrade: ({ context }) => !context.skipUpgrade,
  }),
  configuredScalarExchange,
  createCacheExchange(),
  logExchange,
  configuredFetchOptionsExchange,
];

/** Makes the client of one signed-in period. `url` is the whole address, with "/graphql". */
export function createGraphQLClient({ url, ...session }: { url: string } & SessionAccess): Client {
  console.log(`Creating new client: ${url}`);
  return new Client({
    url,
    preferGetMethod: false,
    exchanges: [...baseExchanges(), createAuthExchange(session), fetchExchange],
  });
}
