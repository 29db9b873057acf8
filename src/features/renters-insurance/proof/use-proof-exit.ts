import { useNavigation, type Href } from 'expo-router';
import { useState } from 'react';
import { useOccupancyCoverage } from '../coverage/use-occupancy-coverage';
import { useSingleStepBuyFlowRoute } from '../coverage/use-single-step-buy-flow-route';

/**
 * The screen that offers both a purchase and the upload. When get-started lies below, it is that one:
 * closing the upload shouldn't open a purchase.
 */
export function useProofStart(): Href {
  const start = useSingleStepBuyFlowRoute();
  const navigation = useNavigation('/(app)/(onboarding)/renters-insurance');
  const [isBelow] = useState(() =>
    navigation.getState()?.routes.some(({ name }) => name === 'get-started'),
  );
  const isSold = useOccupancyCoverage()?.rentersInsuranceAllowed !== false;
  return isBelow || !isSold ? '/renters-insurance/get-started' : start;
}

/** Where leaving the upload leads: a resident who is covered by now goes to the move-in tasks. */
export const useProofExit = (choice: Href): Href =>
  useOccupancyCoverage()?.tenantCovered ? '/onboarding' : choice;
