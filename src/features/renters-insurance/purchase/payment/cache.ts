import type { UpdateResolver } from '@urql/exchange-graphcache';
import type { ResultOf } from 'gql.tada';
import type { CacheEntries } from '@/shared/api/cache-entries';
import type { bind } from './binding';

/** A new policy changes who is covered, so every screen that shows it asks again. */
export const rentersInsuranceBindUpdate: UpdateResolver<ResultOf<typeof bind>> = (
  { rentersInsuranceBind: answer },
  _args,
  cache,
) => {
  if (answer?.__typename === 'RentersInsuranceBind') {
    cache.invalidate('RentersInsuranceOccupancyCoverage');
  }
};

export const insurancePaymentCache: CacheEntries = {
  updates: { rentersInsuranceBind: rentersInsuranceBindUpdate as UpdateResolver },
};
