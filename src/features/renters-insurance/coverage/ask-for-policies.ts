import type { OperationContext } from '@urql/core';
import { askServer } from '@/shared/api/ask-server';
import type { Api } from '@/shared/outbox/sending';
import { residencyQuery } from '@/shared/residency/use-residency';
import { coveragePoliciesQuery } from './use-coverage-policies';

/** The policies that the server has on file now. Throws when it can't be asked. */
export async function askForPolicies(
  { client, residencyId }: Api,
  context?: Partial<OperationContext>,
) {
  const { rentersInsuranceCoveragePolicies: answer } = await askServer(
    client,
    coveragePoliciesQuery,
    { residencyId },
    context,
  );
  if (answer.__typename === 'RentersInsuranceCoveragePolicies') return answer.policies;
  throw new Error(`Policies on file: ${answer.__typename}`);
}

/** The id under which the server keeps the resident's own policies, if it has one. */
export async function askForTenant({ client, residencyId }: Api) {
  const { data, error } = await client.query(residencyQuery, { residencyId }).toPromise();
  const residency = data?.residency;
  if (residency?.__typename !== 'Residency') throw error ?? new Error('The tenant is unknown');
  return residency.tenantUuid ?? undefined;
}
