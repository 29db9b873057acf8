import type { Href } from 'expo-router';
import { useFeatures } from '@/shared/residency/use-features';

const flags = ['renters_insurance_single_step_buy_flow'] as const;

/** Where the insurance screens lead back to: the offer, or the choice between buying and proving. */
export function useSingleStepBuyFlowRoute(): Href {
  const isOn = useFeatures(flags).data?.renters_insurance_single_step_buy_flow;
  return (
    isOn ? '/renters-insurance/buy/single-step/start' : '/renters-insurance/get-started'
  ) as Href;
}
