import type { Href } from 'expo-router';
import { useIsSingleStep } from './use-is-single-step';

/** Where closing an insurance screen leads: to the single-step offer where that is on, else to get-started. */
export const useSingleStepBuyFlowRoute = (): Href =>
  useIsSingleStep() ? '/renters-insurance/buy/single-step/start' : '/renters-insurance/get-started';
