import type { Client } from '@urql/core';
import { create } from 'zustand';

type GraphqlClientState = {
  client: Client | null;
  /** Stays the API's client while a mock takes the place of `client`, which happens in other builds only. */
  realClient: Client | null;
  mockModeEnabled: boolean;
  selectedScenario: string;
  enableMockMode: () => void;
  disableMockMode: () => void;
  setMockScenario: (scenario: string) => void;
};

/** The one API client: made by the session when somebody is signed in, null while nobody is. */
export const graphqlClientStore = create<GraphqlClientState>(() => ({
  client: null,
  realClient: null,
  mockModeEnabled: false,
  selectedScenario: 'default',
  enableMockMode: () => {},
  disableMockMode: () => {},
  setMockScenario: () => {},
}));

export const holdClient = (client: Client | null) =>
  graphqlClientStore.setState({ client, realClient: client });

// Components need a name that begins with "use": the compiler would cache any other call.
export const useGraphqlClientStore = graphqlClientStore;

export const useMockModeEnabled = () =>
  useGraphqlClientStore(({ mockModeEnabled }) => mockModeEnabled);
