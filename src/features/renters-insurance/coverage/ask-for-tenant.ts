import type { Api } from '@/shared/outbox/sending';
import { residencyQuery } from '@/shared/residency/use-residency';

/** The id under which the server keeps the resident's own policies, if it has one. */
export async function askForTenant({ client, residencyId }: Api) {
  const { data, error } = await client.query(residencyQuery, { residencyId }).toPromise();
  const residency = data?.residency;
  if (residency?.__typename !== 'Residency') throw error ?? new Error('The tenant is unknown');
  return residency.tenantUuid ?? undefined;
}
