import { useNavigation, type Href } from 'expo-router';
import { useState } from 'react';
import { useOccupancyCoverage } from '../coverage/use-occupancy-coverage';
import { useSingleStepBuyFlowRoute } from '../purchase/use-single-step-buy-flow-route';

/**
 * Where a resident chooses between buying and proving. Whoever comes from there goes back: a purchase
 * doesn't open for somebody who only closes the upload.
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

/** Where a resident is who leaves the upload: with cover at the move-in tasks, as after a purchase. */
export const useProofExit = (choice: Href): Href =>
  useOccupancyCoverage()?.tenantCovered ? '/onboarding' : choice;
