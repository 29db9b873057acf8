import type { Href } from 'expo-router';
import { useIsSingleStep } from './flow/use-is-single-step';

/** Where the insurance screens lead back to: the offer, or the choice between buying and proving. */
export const useSingleStepBuyFlowRoute = (): Href =>
  useIsSingleStep() ? '/renters-insurance/buy/single-step/start' : '/renters-insurance/get-started';
