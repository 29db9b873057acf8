/*
 * Puts the hub together: useMoveInTasks delivers the tasks, useHubNotices turns what happens to
 * them into banners and snackbars, and taskCards picks the card for a task by its name. Cards
 * report back through callbacks for failures, confirmed benefits and page loading. Until there is
 * a move-in, a skeleton takes the place of the content. Two covers can lie over the page: a
 * spinner while a card's press loads, and a screen of its own while the lease is looked for.
 */
import {
  AlertBanner,
  breakpoints,
  ButtonFooter,
  Heading,
  PortalHost,
  PortalSnackbar,
  Text,
  useResponsiveLayout,
} from 'design-system';
import { useIsFocused } from 'expo-router';
import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { View } from 'react-native';
import Animated, { FadeIn } from 'react-native-reanimated';
import { StyleSheet } from 'react-native-unistyles';
import { useComeIntoSight } from '@/shared/forms/form-failure';
import { useFocusEffect } from '@/shared/navigation/use-focus-effect';
import { LoadingSpinner } from '@/shared/page/loading-spinner';
import { RefreshedSection } from '@/shared/page/use-refresh-registry';
import { useIsBalanceDue } from '../charges/use-good-funds-gate-status';
import { MoveInPage } from '../move-in-page';
import { ONBOARDING_SNACKBAR_HOST } from '../snackbar-host';
import { isAllDone, wayOut } from './finish-rules';
import { hubStyles } from './hub-styles';
import { LegalLinks } from './legal-links';
import { OnboardingFooter } from './onboarding-footer';
import { OnboardingHubHeader } from './onboarding-hub-header';
import { OnboardingHubSkeleton } from './onboarding-hub-skeleton';
import { RbpLoadingScreen } from './rbp-loading-screen';
import { taskCards } from './task-cards';
import { useHubNotices } from './use-hub-notices';
import { useMoveInTasks } from './use-move-in-tasks';

/**
 * The host inside the page, below the cards, for wider layouts. A phone uses the onboarding's
 * shared host instead.
 */
const HUB_SNACKBAR_HOST = 'onboarding-hub-snackbar';

/** What is left to do before the move, one card a task, in the server's order. */
export function OnboardingHub() {
  const { t } = useTranslation('onboarding', { keyPrefix: 'onboardingHub' });
  const { width } = useResponsiveLayout();
  const isPhone = width < breakpoints._sm_nav;
  const tasks = useMoveInTasks();
  const { moveIn, isAsking, refresh } = tasks;
  const { banners, snackbars, setFailure, confirmBenefits, isCheckingLease } = useHubNotices(tasks);
  const isFocused = useIsFocused();
  // Set by the cards. The page is hidden from screen readers at once, but the spinner fades in
  // after 400 ms, so a quick press doesn't make it flash.
  const [isPageLoading, setPageLoading] = useState(false);
  // Looked up with the tasks: on the day of the move there are other ways on.
  const [now, setNow] = useState(() => new Date());
  // Besides coming into focus, a change of isAsking sets the date anew, so a refresh on a screen
  // left open overnight judges the way out by the new day.
  useFocusEffect(() => setNow(new Date()), [isAsking]);

  const hasCharges = moveIn?.tasks.some(({ name }) => name === 'SecurityDeposit');
  // A hook has to run on every render, so while the tasks are unknown it is told that there are no
  // charges.
  const isBalanceDue = useIsBalanceDue(hasCharges ?? false);
  // Stays falsy until both the tasks and the balance are known. The comparison is with undefined
  // because false is a real answer: nothing is due. Without it the footer could offer a way out
  // too early.
  const way = moveIn && isBalanceDue !== undefined && wayOut(moveIn, now, isBalanceDue);
  // One element for two places: a phone pins it to the bottom of the page, wider layouts put it
  // after the cards.
  const footer = way && <OnboardingFooter way={way} />;
  return (
    <>
      <View aria-hidden={isCheckingLease || isPageLoading} style={styles.page}>
        <MoveInPage
          title={t('title')}
          testID="onboarding-hub-page"
          refreshEnabled={Boolean(moveIn)}
          StickyFooterComponent={
            isPhone && footer && <ButtonFooter type="stacked">{footer}</ButtonFooter>
          }
        >
          {moveIn ? (
            <View style={hubStyles.content}>
              <RefreshedSection
                id="onboarding-hub-page-refresh"
                fetching={isAsking}
                queryExecute={refresh}
              />
              <OnboardingHubHeader />
              {keysOf(banners).map(
                (text) =>
                  banners[text] && (
                    <HubBanner
                      key={text}
                      text={t(text)}
                      // This one comes without a press: scrolling to it would move the page under the
                      // resident's thumb.
                      comesIntoSight={text !== 'securityDepositErrorMessage'}
                    />
                  ),
              )}
              <View style={hubStyles.titles}>
                <Heading type="headline-large">{t('title')}</Heading>
                <Text type="body-large" color="onSurfaceVariant">
                  {t('subtitle')}
                </Text>
              </View>
              <View style={hubStyles.cards}>
                {moveIn.isWaiting && isAllDone(moveIn) && (
                  <AlertBanner intent="info" text={t('waitingForStepsBanner')} />
                )}
                {moveIn.tasks.map((task) => {
                  // A task name without an entry in taskCards draws nothing. The task still
                  // reaches the other cards through onboardingFlowSteps.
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
                        onError={setFailure}
                        onSelectionsConfirmed={confirmBenefits}
                      />
                    )
                  );
                })}
                {!isPhone && footer}
                <PortalHost name={HUB_SNACKBAR_HOST} />
              </View>
              {width >= breakpoints._xl_nav && <LegalLinks year={now.getFullYear()} />}
            </View>
          ) : (
            <OnboardingHubSkeleton />
          )}
        </MoveInPage>
      </View>
      {isPageLoading && (
        <Animated.View entering={FadeIn.delay(400)} style={styles.overlay}>
          <LoadingSpinner testID="onboarding-loading-spinner" style={styles.overlay} />
        </Animated.View>
      )}
      {isCheckingLease && <RbpLoadingScreen />}
      {keysOf(snackbars).map((text) => (
        <PortalSnackbar
          key={text}
          {...snackbars[text]}
          // Their host lies above all screens: over a conversation they would cover what is being written.
          visible={snackbars[text].visible && isFocused}
          text={t(text)}
          duration={5000}
          showCloseIcon
          hostName={isPhone ? ONBOARDING_SNACKBAR_HOST : HUB_SNACKBAR_HOST}
          wrapperStyle={isPhone && footer && styles.aboveFooter}
        />
      ))}
    </>
  );
}

/** A message above the tasks. It scrolls into sight when it answers a press further down. */
function HubBanner({ text, comesIntoSight }: { text: string; comesIntoSight: boolean }) {
  // Without a text the hook has nothing to bring into sight, which is how a banner opts out of
  // scrolling.
  const banner = useComeIntoSight(comesIntoSight ? text : undefined);
  return (
    <View ref={banner}>
      <AlertBanner text={text} />
    </View>
  );
}

/**
 * Object.keys is typed as string[]. The cast holds as long as the record has no keys beyond its
 * type, and here the keys double as translation keys.
 */
const keysOf = <Key extends string>(record: Record<Key, unknown>) => Object.keys(record) as Key[];

/**
 * aboveFooter lifts a phone's snackbar over the pinned footer and is applied only when there is
 * one.
 */
const styles = StyleSheet.create((theme) => ({
  page: { flex: 1 },
  overlay: { position: 'absolute', inset: 0, backgroundColor: theme.colors.surface },
  aboveFooter: { marginBottom: 48 + 2 * theme.spacing.sm },
}));
