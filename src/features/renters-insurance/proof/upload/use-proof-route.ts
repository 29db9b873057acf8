import type { Href } from 'expo-router';
import { useFeatures } from '@/shared/residency/use-features';
import { useOccupancyCoverage } from '../../coverage/use-occupancy-coverage';
import { offeredPartner, partnerFlags } from '../partners/partners';
import { instructionsHref } from '../proof-routes';

/** How residents of this lease prove a policy: by their insurer's account, or a document. */
export function useProofRoute(): Href | undefined {
  const coverage = useOccupancyCoverage();
  const flags = useFeatures(partnerFlags).data;
  if (!coverage || !flags) return undefined;
  const partner = coverage.insuranceRequired && offeredPartner(flags);
  return partner ? `/renters-insurance/${partner.name}` : instructionsHref;
}
