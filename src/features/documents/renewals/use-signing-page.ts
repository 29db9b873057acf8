import { tellUnseenChange } from '@/shared/api/unseen-change';
import { useSingleRun } from '@/shared/hooks/use-single-run';
import { Datadog } from '@/shared/monitoring/datadog';
import { appLink } from '@/shared/navigation/app-link';
import { openUntilReturn } from '@/shared/platform/in-app-browser';
import { useResidencyId } from '@/shared/session/session-hooks';
import { noteSigning } from './signature';
import type { RenewalOffer } from './use-pending-renewals';

/** The home page hears by it that a renewal was signed, also when the phone ended the app meanwhile. */
const returnLink = appLink('/?renewalDocumentSigned=true');

/** Opens the page on which an offer is signed: one, however often one presses. */
export function useSigningPage(offers: RenewalOffer[], onSigned: () => void) {
  const residencyId = useResidencyId();
  const { run } = useSingleRun(async (documentUrl: string) => {
    noteSigning(residencyId, offers);
    try {
      // The page expects the address as it is.
      const page = `${documentUrl}&redirectUri=${returnLink}`;
      if (await openUntilReturn(page, returnLink)) onSigned();
      // It may have been signed all the same.
      else tellUnseenChange();
    } catch (error) {
      Datadog.logError('Could not open the signing page', { error: error as Error });
    }
  });
  return (documentUrl: string) => void run(documentUrl);
}
