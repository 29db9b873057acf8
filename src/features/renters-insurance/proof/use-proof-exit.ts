import type { Href } from 'expo-router';
import { useOccupancyCoverage } from '../coverage/use-occupancy-coverage';

/**
 * Where a resident is who leaves the proof: at the choice between buying and proving or, with cover, at the
 * move-in tasks. The choice would ask once more for what has just been proved.
 */
export const useProofExit = (choice: Href = '/renters-insurance/get-started'): Href =>
  useOccupancyCoverage()?.tenantCovered ? '/onboarding' : choice;
