import type { CacheEntries } from '@/shared/api/cache-entries';

/** One line a feature, from its `cache.ts`. It runs when somebody has signed in, not at the start. */
export const loadCacheEntries = (): CacheEntries[] => [];
