import type { CacheEntries } from '@/shared/api/cache-entries';
import { forgetPoliciesAfter } from './forget-policies-after';
import { partners } from './partners/partners';

const rentersInsuranceUploadTpiDirectUpdate = forgetPoliciesAfter('RentersInsuranceUploadTpi');

export const proofCache: CacheEntries = {
  updates: Object.assign(
    { rentersInsuranceUploadTpiDirect: rentersInsuranceUploadTpiDirectUpdate },
    ...Object.values(partners).map(({ cacheUpdates }) => cacheUpdates),
  ),
};
