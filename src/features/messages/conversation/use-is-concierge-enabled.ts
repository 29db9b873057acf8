import { residencyQuery } from '@/shared/residency/use-residency';
import { useHomeAnswer } from '@/shared/session/use-home-answer';

/**
 * Whether the AI concierge answers in this home. Until that is known, the resident can write without waiting
 * for it.
 */
export const useIsConciergeEnabled = () =>
  useHomeAnswer(residencyQuery, { orThrow: false }).data?.residency.residentPerformerEnabled ??
  false;
