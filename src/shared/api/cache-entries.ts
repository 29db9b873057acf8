import type {
  KeyingConfig,
  OptimisticMutationConfig,
  ResolverConfig,
  UpdateResolver,
} from '@urql/exchange-graphcache';

/**
 * What a feature tells the cache. Amounts are text in here, as the API sends them. Every function
 * checks by `__typename` that its mutation succeeded before it changes anything.
 */
export type CacheEntries = {
  /** By type name: what identifies a record, where that isn't its `id`. Null: nothing does. */
  keys?: KeyingConfig;
  /** By type and field name: computes the field when it is read. */
  resolvers?: ResolverConfig;
  /** By mutation field: the answer that is shown until the server's comes. */
  optimistic?: OptimisticMutationConfig;
  /** By mutation field: changes the records that the answer itself doesn't hold. */
  updates?: { [mutationField: string]: UpdateResolver };
  /** By type and field name: runs after the field was written, whichever operation brought it. */
  fieldUpdates?: { [type: string]: { [field: string]: UpdateResolver } };
};

let loadEntries = (): CacheEntries[] => [];

/** The features' entries come from `start-up`. They load when the first client is made. */
export const provideCacheEntries = (load: () => CacheEntries[]) => {
  loadEntries = load;
};

export const loadCacheEntries = () => loadEntries();
