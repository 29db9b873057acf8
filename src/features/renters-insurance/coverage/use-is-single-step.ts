import { useFeatures } from '@/shared/residency/use-features';

/** A policy is bought on one screen, not in the wizard; null until known. */
export const useIsSingleStep = (): boolean | null =>
  useFeatures(['renters_insurance_single_step_buy_flow']).data
    ?.renters_insurance_single_step_buy_flow ?? null;
