import type { Href } from 'expo-router';
import { useOccupancyCoverage } from '../coverage/use-occupancy-coverage';

/**
 * Where a resident is who leaves the upload: with cover at the move-in tasks, as after a purchase, else where
 * they choose between buying and proving.
 */
export const useProofExit = (choice: Href): Href =>
  useOccupancyCoverage()?.tenantCovered ? '/onboarding' : choice;
