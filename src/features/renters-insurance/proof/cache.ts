import type { UpdateResolver } from '@urql/exchange-graphcache';
import type { ResultOf, VariablesOf } from 'gql.tada';
import type { CacheEntries } from '@/shared/api/cache-entries';
import type { uploadTpiDirectMutation } from './upload/tpi-upload';

const rentersInsuranceUploadTpiDirectUpdate: UpdateResolver<
  ResultOf<typeof uploadTpiDirectMutation>,
  VariablesOf<typeof uploadTpiDirectMutation>
> = ({ rentersInsuranceUploadTpiDirect: answer }, { input: { residencyId } }, cache) => {
  if (answer.__typename !== 'RentersInsuranceUploadTpi') return;
  cache.invalidate('Query', 'rentersInsuranceCoveragePolicies', { residencyId });
};

export const proofCache: CacheEntries = {
  updates: { rentersInsuranceUploadTpiDirect: rentersInsuranceUploadTpiDirectUpdate },
};
