import type { Client } from '@urql/core';
import { create } from 'zustand';

/** The one API client: made by the session when somebody is signed in, null while nobody is. */
export const graphqlClientStore = create<{ client: Client | null }>(() => ({ client: null }));

// As a hook a store is called by a name that says so: the compiler caches any other call.
export const useGraphqlClientStore = graphqlClientStore;
