import { SheetManager, useIsDialogOpen } from 'design-system';
import { useIsFocused, useRouter } from 'expo-router';
import { useRef } from 'react';
import { useWhen } from '@/shared/hooks/use-when';
import { useFeatures } from '@/shared/residency/use-features';
import { useResidencyId } from '@/shared/session/session-hooks';
import { isDismissed } from './dismissal';
import { RenewalNotificationSheetName, RenewalOffersSheetName } from './sheets';
import { usePendingRenewals } from './use-pending-renewals';

/**
 * Tells the resident that the lease can be renewed, and leads on from there: once a day at most, until an offer
 * is signed or none is left.
 */
export function useShowRenewalNotification(onSigned: () => void) {
  const router = useRouter();
  const residencyId = useResidencyId();
  const isFocused = useIsFocused();
  const isOn = useFeatures(['renewals']).data?.renewals ?? false;
  const renewalDocuments = usePendingRenewals();
  const isShowing = useRef(false);

  // While a dialog is open, as the choice of a home, this waits.
  const isDialogOpen = useIsDialogOpen();
  const isDue = isFocused && !isDialogOpen && isOn && renewalDocuments?.length !== 0;
  useWhen(isDue && renewalDocuments, async (offers) => {
    if (isShowing.current || isDismissed(residencyId, offers)) return;
    isShowing.current = true;
    const payload = { residencyId, renewalDocuments: offers };
    const wish = await SheetManager.show(RenewalNotificationSheetName, { payload });
    const outcome =
      wish === 'view' && (await SheetManager.show(RenewalOffersSheetName, { payload }));
    isShowing.current = false;
    if (outcome === 'signed') onSigned();
    if (outcome === 'move out') router.navigate('/contact/move-out');
  });
}
