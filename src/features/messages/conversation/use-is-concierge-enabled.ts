import { residencyQuery } from '@/shared/residency/use-residency';
import { useHomeAnswer } from '@/shared/session/use-home-answer';

/** Whether the AI concierge answers in this home; undefined until known. */
export const useIsConciergeEnabled = () =>
  useHomeAnswer(residencyQuery, { orThrow: false, isUrgent: false }).data?.residency
    .residentPerformerEnabled;
