import type { UpdateResolver } from '@urql/exchange-graphcache';
import type { ResultOf, VariablesOf } from 'gql.tada';
import type { CacheEntries } from '@/shared/api/cache-entries';
import type { bind } from './binding';

/** A new policy changes who is covered and what is on file, so every screen that shows it asks again. */
export const rentersInsuranceBindUpdate: UpdateResolver<
  ResultOf<typeof bind>,
  VariablesOf<typeof bind>
> = ({ rentersInsuranceBind: answer }, { input: { residencyId } }, cache) => {
  if (answer?.__typename === 'RentersInsuranceBind') {
    cache.invalidate('RentersInsuranceOccupancyCoverage');
    cache.invalidate('Query', 'rentersInsuranceCoveragePolicies', { residencyId });
  }
};

export const insurancePaymentCache: CacheEntries = {
  updates: { rentersInsuranceBind: rentersInsuranceBindUpdate as UpdateResolver },
};
