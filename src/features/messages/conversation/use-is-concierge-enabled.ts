import { useQuery } from '@/shared/api/use-query';
import { residencyQuery } from '@/shared/residency/use-residency';
import { useLastAnswer } from '../use-last-answer';

/**
 * Whether the AI concierge answers in this home. No conversation closes because that can't be asked:
 * until it is known, nobody waits for the concierge.
 */
export function useIsConciergeEnabled(residencyId: string) {
  const [{ data }] = useQuery({ query: residencyQuery, variables: { residencyId } });
  const residency = useLastAnswer(data, residencyId)?.residency;
  return residency?.__typename === 'Residency' && residency.residentPerformerEnabled;
}
