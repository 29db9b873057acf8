import type { UpdateResolver } from '@urql/exchange-graphcache';
import type { CacheEntries } from '@/shared/api/cache-entries';

type Result = { [field: string]: { __typename: string } | null };
type Variables = { input: { residencyId: string } };

/** The server makes policies of what a resident proves, and the app doesn't know which: it asks again. */
const forgetPoliciesAfter =
  (payloadType: string): UpdateResolver<Result, Variables> =>
  (result, { input: { residencyId } }, cache, { fieldName }) => {
    if (result[fieldName]?.__typename !== payloadType) return;
    cache.invalidate('Query', 'rentersInsuranceCoveragePolicies', { residencyId });
  };

export const proofCache: CacheEntries = {
  updates: {
    rentersInsuranceUploadTpiDirect: forgetPoliciesAfter('RentersInsuranceUploadTpi'),
    rentersInsuranceConfirmCanopyConnectConnection: forgetPoliciesAfter(
      'RentersInsuranceCanopyConnectConnection',
    ),
    rentersInsuranceConfirmMeasureOneConnection: forgetPoliciesAfter(
      'RentersInsuranceMeasureOneConnectionConfirmation',
    ),
  },
};
