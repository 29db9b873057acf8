import { useFeatures } from '@/shared/residency/use-features';

const flags = ['renters_insurance_single_step_buy_flow'] as const;

/** A policy is bought on one screen, not in the wizard; null until known. */
export const useIsSingleStep = (): boolean | null =>
  useFeatures(flags).data?.renters_insurance_single_step_buy_flow ?? null;
