import { useAnswer } from '@/shared/api/use-answer';
import { residencyQuery } from '@/shared/residency/use-residency';

/**
 * Whether the AI concierge answers in this home. Until that is known, the resident can write without waiting
 * for it.
 */
export const useIsConciergeEnabled = (residencyId: string) =>
  useAnswer({ query: residencyQuery, variables: { residencyId }, orThrow: false }).data?.residency
    .residentPerformerEnabled ?? false;
