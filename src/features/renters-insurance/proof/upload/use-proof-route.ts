import type { Href } from 'expo-router';
import { useFeatures } from '@/shared/residency/use-features';
import { useOccupancyCoverage } from '../../coverage/use-occupancy-coverage';
import { instructionsHref } from '../proof-routes';

const flagNames = ['renters_insurance_canopy_connect', 'renters_insurance_measure_one'] as const;

/** How residents of this lease prove a policy: by their insurer's account, or a document. */
export function useProofRoute(): Href | undefined {
  const coverage = useOccupancyCoverage();
  const flags = useFeatures(flagNames).data;
  if (!coverage || !flags) return undefined;
  if (coverage.insuranceRequired && flags.renters_insurance_canopy_connect) {
    return '/renters-insurance/canopy-connect' as Href;
  }
  if (coverage.insuranceRequired && flags.renters_insurance_measure_one) {
    return '/renters-insurance/measure-one' as Href;
  }
  return instructionsHref;
}
