import { Client, fetchExchange } from '@urql/core';

/** What the client needs of the session, handed in so that neither imports the other. */
export type SessionAccess = {
  /** "proactive" gives the stored token while it is good, "reactive" always asks for a new one. */
  getAccessToken: (mode: 'proactive' | 'reactive') => Promise<string | undefined>;
  isTokenExpired: (token: string, skewSeconds: number) => boolean;
  /** The server has ended this session. */
  onSessionRevoked: () => void;
};

/** Makes the client of one signed-in period. `url` is the whole address, with "/graphql". */
export const createGraphQLClient = ({ url }: { url: string } & SessionAccess): Client =>
  new Client({ url, preferGetMethod: false, exchanges: [fetchExchange] });
