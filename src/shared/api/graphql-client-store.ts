import type { Client } from '@urql/core';
import { create } from 'zustand';

type GraphqlClientState = {
  client: Client | null;
  /** The one that speaks to the API, also where a mock stands in as `client`. Here none does. */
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

// As a hook a store is called by a name that says so: the compiler caches any other call.
export const useGraphqlClientStore = graphqlClientStore;

export const useMockModeEnabled = () =>
  useGraphqlClientStore(({ mockModeEnabled }) => mockModeEnabled);
