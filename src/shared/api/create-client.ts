import { Client } from '@urql/core';
import { createAuthExchange, type SessionAccess } from './auth-exchange';
import { createDataExchanges } from './data-exchanges';
import { endInTime } from './end-in-time';
import { configuredFetchOptionsExchange } from './headers-exchange';
import { logExchange } from './log-exchange';
import { sendExchange } from './send-exchange';

/** Makes the client of one signed-in period. `url` is the whole address, with "/graphql". */
export function createGraphQLClient({ url, ...session }: { url: string } & SessionAccess): Client {
  console.log(`Creating new client: ${url}`);
  return new Client({
    url,
    preferGetMethod: false,
    // A request passes them from first to last, its answer from last to first.
    exchanges: [
      ...createDataExchanges(),
      logExchange,
      endInTime,
      configuredFetchOptionsExchange,
      createAuthExchange(session),
      sendExchange,
    ],
  });
}
