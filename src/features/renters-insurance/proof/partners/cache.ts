import type { UpdateResolver } from '@urql/exchange-graphcache';
import type { CacheEntries } from '@/shared/api/cache-entries';

type Result = { [field: string]: { __typename: string } | null };
type Variables = { input: { residencyId: string } };

/** The server makes policies of a connected account, and the app doesn't know which. */
const forgetPoliciesAfter =
  (payloadType: string): UpdateResolver<Result, Variables> =>
  (result, { input: { residencyId } }, cache, { fieldName }) => {
    if (result[fieldName]?.__typename !== payloadType) return;
    cache.invalidate('Query', 'rentersInsuranceCoveragePolicies', { residencyId });
  };

const rentersInsuranceCanopyConnectUpdate = forgetPoliciesAfter(
  'RentersInsuranceCanopyConnectConnection',
);
const rentersInsuranceMeasureOneUpdate = forgetPoliciesAfter(
  'RentersInsuranceMeasureOneConnectionConfirmation',
);

export const partnersCache: CacheEntries = {
  updates: {
    rentersInsuranceConfirmCanopyConnectConnection: rentersInsuranceCanopyConnectUpdate,
    rentersInsuranceConfirmMeasureOneConnection: rentersInsuranceMeasureOneUpdate,
  },
};
