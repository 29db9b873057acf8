import { PortalProvider, useScreenOptions } from 'design-system';
import { useIsFocused, useRouter } from 'expo-router';
import { useCallback, useEffect, useMemo, useRef, useState, type ReactNode } from 'react';
import { onReturn } from '@/shared/hooks/on-return';
import { useFocusedInterval } from '@/shared/hooks/use-focused-interval';
import { writeDate } from '@/shared/localization/write-date';
import { useFocusEffect } from '@/shared/navigation/use-focus-effect';
import { StillChecking } from '@/shared/outbox/still-checking';
import { useLookAfter, useParcels } from '@/shared/outbox/use-send-once';
import { ErrorPageBoundary } from '@/shared/page/error-page-boundary';
import { LoadFailure } from '@/shared/page/load-failure';
import { LoadingSpinner } from '@/shared/page/loading-spinner';
import { ScreenStack } from '@/shared/page/screen-stack';
import { useResponsiveModalScreenOptions } from '@/shared/page/use-responsive-modal-screen-options';
import { useCompanyFeaturesEnabled } from '@/shared/residency/use-company-features-enabled';
import { useResidencyId } from '@/shared/session/session-hooks';
import { InsurancePage } from '../../coverage/insurance-page';
import { useBuyFlowStore } from '../buy-flow-store';
import { binding, forgetEndedPurchase } from '../payment/binding';
import { usePurchasedPolicyStore } from '../purchased-policy-store';
import { BuyFlowFormProvider } from '../flow/buy-flow-form';
import { BuyFlowProvider } from '../flow/buy-flow-provider';
import { ContinueBuyFlowDialog } from './continue-buy-flow-dialog';
import { LoadingBuyFlowDialog } from './loading-buy-flow-dialog';
import { useIsSingleStep } from '../../coverage/use-is-single-step';

/** All that belongs to buying a policy: what was saved of it, the one form, and the screens that fill it. */
export function BuyFlowLayout() {
  const residencyId = useResidencyId();
  const { featureSettings, fetching, failure, refresh } = useCompanyFeaturesEnabled();
  const [isGreeted, setIsGreeted] = useState(false);
  const isFocused = useIsFocused();
  useLeaveWhereNothingIsSold(featureSettings?.rentersInsuranceEnabled === false);
  useForgetPolicyWhenLeft();
  useRenewOfferOvernight();

  const lookForPolicy = useLookAfter(binding);
  const { scope, api } = useParcels(binding, '');
  // When the answer to the last purchase was lost, its policy may be on file by now.
  const settleLast = () => lookForPolicy().then(() => forgetEndedPurchase(scope, api));
  return (
    // When the purchase can't be loaded, an error page shows in here: the layout stays, and with it the
    // policy that was to be confirmed.
    <ErrorPageBoundary isFocused={isFocused}>
      {/* It loads while the settings still do. */}
      <BuyFlowProvider key={residencyId} residencyId={residencyId} settleLast={settleLast}>
        {featureSettings ? (
          <BuyFlowFormProvider fallback={<Loading />}>
            <PortalProvider>
              <Purchase isGreeted={isGreeted} onGreeted={() => setIsGreeted(true)} />
            </PortalProvider>
          </BuyFlowFormProvider>
        ) : (
          <Loading>{!fetching && <LoadFailure error={failure} onRetry={refresh} />}</Loading>
        )}
      </BuyFlowProvider>
    </ErrorPageBoundary>
  );
}

/** While nobody knows whether the last purchase went through, no other can begin, and this says so. */
function Loading({ children }: { children?: ReactNode }) {
  const { parcels } = useParcels(binding, '');
  return (
    <InsurancePage title="">
      <StillChecking isInDoubt={parcels.some(({ isInDoubt }) => isInDoubt)} />
      {children || <LoadingSpinner testID="ri-buy-flow-loading-spinner" />}
    </InsurancePage>
  );
}

function useLeaveWhereNothingIsSold(isOff: boolean) {
  const router = useRouter();
  useFocusEffect(() => {
    // The tasks lie below already: going back to them opens no second screen.
    if (isOff) router.dismissTo('/onboarding');
  }, [router, isOff]);
}

/** Forgets the bought policy when the purchase closes, but not when another screen opens above it. */
const useForgetPolicyWhenLeft = () =>
  useEffect(() => () => usePurchasedPolicyStore.getState().reset(), []);

const MINUTE_MS = 60_000;
const doubtOffer = () => useBuyFlowStore.getState().setOfferOutdated(true);

/** After midnight the first possible start is another day, and so is each price: all is asked for again. */
function useRenewOfferOvernight() {
  const day = useRef<string>(undefined);
  const lookAtCalendar = useCallback(() => {
    const today = writeDate(new Date());
    if (day.current && today !== day.current) doubtOffer();
    day.current = today;
  }, []);
  useEffect(lookAtCalendar, [lookAtCalendar]);
  useEffect(() => onReturn(lookAtCalendar), [lookAtCalendar]);
  // The app may also stay open past midnight.
  useFocusedInterval({ callback: lookAtCalendar, intervalMs: MINUTE_MS });
}

function Purchase({ isGreeted, onGreeted }: { isGreeted: boolean; onGreeted: () => void }) {
  const isBusy = useBuyFlowStore((state) => state.showFullscreenLoadingSpinner);
  const isBought = usePurchasedPolicyStore((state) => state.policy !== null);
  const isSingleStep = useIsSingleStep();
  // The screens inside have headers of their own.
  const options = useMemo(() => ({ headerShown: false, gestureEnabled: !isBusy }), [isBusy]);
  useScreenOptions('body', options);
  return (
    <>
      {!isBought && <LoadingBuyFlowDialog onClose={onGreeted} />}
      {isGreeted && !isSingleStep && <ContinueBuyFlowDialog />}
      <ScreenStack screenOptions={useResponsiveModalScreenOptions()} />
      {isBusy && (
        <LoadingSpinner fullScreenScrimLoading testID="ri-fullscreen-scrim-loading-spinner" />
      )}
    </>
  );
}
