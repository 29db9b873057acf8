import {
  AlertBanner,
  breakpoints,
  Button,
  ButtonFooter,
  PortalHost,
  PortalSnackbar,
  Text,
  useResponsiveLayout,
} from 'design-system';
import { useCallback, useState } from 'react';
import { useTranslation } from 'react-i18next';
import { View } from 'react-native';
import { StyleSheet } from 'react-native-unistyles';
import { useFocusEffect } from '@/shared/navigation/use-focus-effect';
import { LoadingSpinner } from '@/shared/page/loading-spinner';
import { MoveInPage } from '../move-in-page';
import { ONBOARDING_SNACKBAR_HOST } from '../snackbar-host';
import { useReturnParameter } from '../use-return-parameter';
import { isAllDone, wayOut } from './finish-rules';
import { hubStyles } from './hub-styles';
import { OnboardingFooter } from './onboarding-footer';
import { OnboardingHubHeader } from './onboarding-hub-header';
import { OnboardingHubSkeleton } from './onboarding-hub-skeleton';
import { RbpLoadingScreen } from './rbp-loading-screen';
import { taskCards } from './task-cards';
import { useLeaseCheck } from './use-lease-check';
import { useLegalPages } from './use-legal-pages';
import { useMoveInTasks } from './use-move-in-tasks';

const HUB_SNACKBAR_HOST = 'onboarding-hub-snackbar';

/** What is left to do before the move, one card a task, in the server's order. */
export function OnboardingHub() {
  const { t } = useTranslation('onboarding', { keyPrefix: 'onboardingHub' });
  const { width } = useResponsiveLayout();
  const isPhone = width < breakpoints._sm_nav;
  const { moveIn, refresh } = useMoveInTasks();
  // The day of the move comes while the resident is elsewhere, not while they read.
  const [now, setNow] = useState(() => new Date());
  useFocusEffect(useCallback(() => setNow(new Date()), []));
  const way = moveIn && wayOut(moveIn, now);

  const [isPageLoading, setPageLoading] = useState(false);
  const [isLeaseCanceled, setIsLeaseCanceled] = useState(false);
  const [isCallScheduled, setIsCallScheduled] = useState(false);
  const [areBenefitsConfirmed, setAreBenefitsConfirmed] = useState(false);
  const [failures, setFailures] = useState<{ [task: string]: boolean }>({});
  const setFailure = (task: string, hasFailed: boolean) =>
    setFailures((all) => ({ ...all, [task]: hasFailed }));

  const { checkLease, isCheckingLease } = useLeaseCheck((result) => {
    if (result.success) return;
    const isFailure = result.reason === 'error' || result.reason === 'timeout';
    if (isFailure) setFailure('ResidentBenefitPackage', true);
    else setAreBenefitsConfirmed(true);
  });

  useReturnParameter('refetchData', () => void refresh());
  useReturnParameter('leaseCanceled', () => {
    setIsLeaseCanceled(true);
    void refresh();
  });
  useReturnParameter('isConfirmed', checkLease);
  useReturnParameter('utilityConciergeCallScheduled', () => setIsCallScheduled(true));

  const snackbar = {
    hostName: isPhone ? ONBOARDING_SNACKBAR_HOST : HUB_SNACKBAR_HOST,
    duration: 5000,
    showCloseIcon: true,
    wrapperStyle: isPhone && way && styles.aboveFooter,
  };
  const isCovered = isCheckingLease || isPageLoading;
  return (
    <>
      <View aria-hidden={isCovered} style={styles.page}>
        <MoveInPage
          title={t('title')}
          testID="onboarding-hub-page"
          refreshEnabled={Boolean(moveIn)}
          StickyFooterComponent={
            isPhone &&
            way && (
              <ButtonFooter type="stacked">
                <OnboardingFooter way={way} />
              </ButtonFooter>
            )
          }
        >
          {!moveIn ? (
            <OnboardingHubSkeleton />
          ) : (
            <View style={hubStyles.content}>
              <OnboardingHubHeader />
              {isLeaseCanceled && <AlertBanner text={t('leaseCanceledWarning')} />}
              {failures.ResidentBenefitPackage && <AlertBanner text={t('rbpErrorMessage')} />}
              {failures.SecurityDeposit && <AlertBanner text={t('securityDepositErrorMessage')} />}
              <View style={hubStyles.titles}>
                <Text type="headline-large" role="heading">
                  {t('title')}
                </Text>
                <Text type="body-large" color="onSurfaceVariant">
                  {t('subtitle')}
                </Text>
              </View>
              <View style={hubStyles.cards}>
                {moveIn.isWaiting && isAllDone(moveIn) && (
                  <AlertBanner intent="info" text={t('waitingForStepsBanner')} />
                )}
                {moveIn.tasks.map((task) => {
                  const Card = taskCards[task.name];
                  return (
                    Card && (
                      <Card
                        key={task.id}
                        onboardingFlowStep={task}
                        onboardingFlowSteps={moveIn.tasks}
                        leaseDocument={moveIn.leaseDocument}
                        reexecuteOnboardingFlowStepsQuery={refresh}
                        setPageLoading={setPageLoading}
                        onError={(hasFailed) => setFailure(task.name, hasFailed)}
                        onSelectionsConfirmed={checkLease}
                      />
                    )
                  );
                })}
                <PortalHost name={HUB_SNACKBAR_HOST} />
                {!isPhone && way && <OnboardingFooter way={way} />}
              </View>
              {width >= breakpoints._xl_nav && <LegalLinks year={now.getFullYear()} />}
            </View>
          )}
        </MoveInPage>
      </View>
      {isPageLoading && (
        <LoadingSpinner testID="onboarding-loading-spinner" style={styles.overlay} />
      )}
      {isCheckingLease && <RbpLoadingScreen />}
      <PortalSnackbar
        {...snackbar}
        text={t('rbpConfirmedSnackbar')}
        visible={areBenefitsConfirmed}
        onDismiss={() => setAreBenefitsConfirmed(false)}
      />
      <PortalSnackbar
        {...snackbar}
        text={t('utilityConciergeCallScheduledSnackbar')}
        visible={isCallScheduled}
        onDismiss={() => setIsCallScheduled(false)}
      />
    </>
  );
}

function LegalLinks({ year }: { year: number }) {
  const { t } = useTranslation('onboarding', { keyPrefix: 'onboardingHub' });
  const { onTermsOfService, onPrivacyNotice } = useLegalPages();
  return (
    <View style={styles.legal}>
      <Text type="body-small" color="onSurfaceVariant">
        {t('corvantaCopyright', { year })}
      </Text>
      <Button
        type="text"
        text={t('termsOfService')}
        trackingId="onboarding-hub-desktop-terms-of-service-link"
        onPress={onTermsOfService}
      />
      <Button
        type="text"
        text={t('privacyNotice')}
        trackingId="onboarding-hub-desktop-privacy-notice-link"
        onPress={onPrivacyNotice}
      />
    </View>
  );
}

const styles = StyleSheet.create((theme) => ({
  page: { flex: 1 },
  aboveFooter: { marginBottom: 48 + 2 * theme.spacing.sm },
  overlay: { position: 'absolute', inset: 0, backgroundColor: theme.colors.surface },
  legal: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: theme.spacing.xs },
}));
