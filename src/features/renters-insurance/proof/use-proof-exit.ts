import { useGlobalSearchParams, useNavigation, type Href } from 'expo-router';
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

/**
 * Where closing the upload leads. Once a document is sent, and for whoever is covered, that is the move-in
 * tasks, which say how it stands: nobody should be offered a second policy on the way out.
 */
export function useProofExit(): Href {
  const start = useProofStart();
  const isSent = useGlobalSearchParams().coveragePolicyId !== undefined;
  const isCovered = useOccupancyCoverage()?.tenantCovered;
  return isSent || isCovered ? '/onboarding' : start;
}
