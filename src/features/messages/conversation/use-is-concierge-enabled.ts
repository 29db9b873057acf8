import { useAnswer } from '@/shared/api/use-answer';
import { residencyQuery } from '@/shared/residency/use-residency';

/**
 * Whether the AI concierge answers in this home. No conversation closes because that can't be asked:
 * until it is known, nobody waits for the concierge.
 */
export const useIsConciergeEnabled = (residencyId: string) =>
  useAnswer({ query: residencyQuery, variables: { residencyId }, orThrow: false }).data?.residency
    .residentPerformerEnabled ?? false;
