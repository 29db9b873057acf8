/*
 * Lets a resident book a concierge call, or sends them on to another route. useWay settles on one
 * of four outcomes: two are routes to leave for, two choose the widget that is shown. A booking
 * reported by the partner's widget is noted on the phone and counts at once, while one from the
 * other widget goes through the outbox and counts when it has arrived. Either way the screen's own
 * state changes, and the footer with the button that leads out appears.
 */
import { ButtonFooter, Heading, Skeleton, SkeletonText, Text } from 'design-system';
import { useIsFocused, useRouter } from 'expo-router';
import { useEffect, useState } from 'react';
import { Trans, useTranslation } from 'react-i18next';
import { View } from 'react-native';
import { StyleSheet } from 'react-native-unistyles';
import { ProblemError } from '@/shared/api/read-answer';
import { OnboardingError } from '@/shared/errors/errors';
import { useSendOnce } from '@/shared/outbox/use-send-once';
import { Page } from '@/shared/page/page';
import { useResidencyId } from '@/shared/session/session-hooks';
import { useHomeAnswer } from '@/shared/session/use-home-answer';
import { UtilitiesPage } from '../utilities-page';
import { callBooking } from './call-booking';
import { ConciergeScheduleQuery } from './consent-sending';
import { rememberCall } from './remembered-call';
import { CalendlyWidget, KickflipWidget } from './scheduling-page';
import { useConciergeCall } from './use-concierge-call';

export function ConciergeScheduleScreen() {
  const { t } = useTranslation('onboarding', { keyPrefix: 'utilities.conciergeSchedule' });
  const { t: tCommon } = useTranslation('common');
  const isFocused = useIsFocused();
  // Kept here and not in ConciergeSchedule, which is unmounted whenever the screen loses focus. A
  // call booked before that still counts when the focus returns.
  const [isScheduled, setIsScheduled] = useState(false);
  return (
    <UtilitiesPage
      header={{
        title: t('pageTitle'),
        dismissType: 'backIcon',
        dismissText: tCommon('back'),
        forceDismissRoute: '/onboarding/utilities/intro',
      }}
      StickyFooterComponent={isScheduled && <DoneFooter />}
      testID="onboarding-concierge-schedule-screen"
    >
      <Page.ContextScrollView contentContainerStyle={styles.content}>
        {/* Each visit begins anew: the page's token opens it once. */}
        {isFocused ? (
          <ConciergeSchedule isScheduled={isScheduled} onScheduled={() => setIsScheduled(true)} />
        ) : (
          <ConciergeScheduleSkeleton />
        )}
      </Page.ContextScrollView>
    </UtilitiesPage>
  );
}

type ConciergeScheduleProps = {
  /** A call was booked since the screen was opened. */
  isScheduled: boolean;
  onScheduled: () => void;
};

function ConciergeSchedule({ isScheduled, onScheduled }: ConciergeScheduleProps) {
  const { t } = useTranslation('onboarding', { keyPrefix: 'utilities.conciergeSchedule' });
  const router = useRouter();
  const residencyId = useResidencyId();
  const way = useWay(isScheduled);
  const tellOfCall = useTellOfCall(onScheduled);

  // Undefined for the two ways that stay on this screen, so the effect does nothing for them.
  const elsewhere = way === 'intro' || way === 'checklist' ? way : undefined;
  useEffect(() => {
    if (elsewhere === 'intro') router.dismissTo('/onboarding/utilities/intro');
    if (elsewhere === 'checklist') router.dismissTo('/onboarding/utilities');
  }, [elsewhere, router]);
  // The skeleton also covers the time between choosing a route and leaving, so no widget is
  // mounted and no token is requested for a resident who is being sent on.
  if (!way || elsewhere) return <ConciergeScheduleSkeleton />;

  return (
    <View testID="concierge-schedule-screen" style={styles.screen}>
      <Heading>{t('title')}</Heading>
      <Text type="body-large">
        <Trans
          t={t}
          i18nKey="body"
          components={{ bold: <Text type="body-large" weight="bold" /> }}
        />
      </Text>
      {way === 'partner' ? (
        <KickflipWidget
          onCallScheduled={() => {
            // useKickflipMove reads this note at its next check and takes the call as booked for
            // up to 24 hours, even while the partner still answers "Pending".
            rememberCall(residencyId);
            onScheduled();
          }}
        />
      ) : (
        <CalendlyWidget onEventScheduled={tellOfCall} />
      )}
    </View>
  );
}

/** Always in sight: the page above it may be higher than the phone. */
function DoneFooter() {
  const { t } = useTranslation('onboarding', { keyPrefix: 'utilities.conciergeSchedule' });
  const router = useRouter();
  return (
    <ButtonFooter type="stacked">
      <ButtonFooter.Button
        text={t('done')}
        trackingId="concierge-schedule-done"
        onPress={() => router.dismissTo('/onboarding?utilityConciergeCallScheduled=true')}
      />
    </ButtonFooter>
  );
}

/**
 * Which page the resident sees, once that is known. Then it stays, so that no later answer takes it away
 * while they book.
 */
function useWay(isScheduled: boolean) {
  // The cache may answer first and the network after it. Nothing is decided below until isAsking
  // is false.
  const { data, isAsking } = useHomeAnswer(ConciergeScheduleQuery, {
    requestPolicy: 'cache-and-network',
    inParts: true,
  });
  const { isBooked, partner } = useConciergeCall(data?.scheduledConciergeCall);
  const [way, setWay] = useState<'intro' | 'checklist' | 'partner' | 'own'>();
  // State is set while rendering, which React allows for a component's own state as long as a
  // condition ends it: once `way` has a value, this block is skipped. partner.initialized is
  // awaited because the choice of widget rests on partner.enabled.
  if (!way && !isAsking && partner.initialized) {
    const hasAgreed = data?.conciergeServiceConsent?.__typename === 'ConciergeServiceConsent';
    // The order counts: without consent the intro wins even if a call is booked, and missing data
    // reads as no consent. A booked call leads to the checklist only when it wasn't booked on this
    // screen. With isScheduled true, as after losing and regaining focus, the widget is shown
    // again.
    if (!hasAgreed) setWay('intro');
    else if (isBooked && !isScheduled) setWay('checklist');
    else setWay(partner.enabled ? 'partner' : 'own');
  }
  return way;
}

/**
 * Returns a function that tells the server of a call, once for each call. It waits for calls of earlier
 * visits.
 */
function useTellOfCall(onTold: () => void) {
  // Marks the call sent on this visit. Arrivals are compared with it, and a failure is thrown only
  // once it is set.
  const [uri, setUri] = useState<string>();
  const { send, failure } = useSendOnce(callBooking, {
    onArrived: (_call, told) => {
      if (told.uri === uri) onTold();
    },
  });
  // Only for a call of this visit: earlier ones are sent again by themselves.
  if (failure && uri) {
    // A ProblemError is reported by the kind of problem, anything else by its message. Throwing
    // while rendering hands the failure to the nearest error boundary.
    const reason =
      failure instanceof ProblemError
        ? `scheduleConciergeCall problem: ${failure.problem.__typename}`
        : failure.message;
    throw new OnboardingError(reason, { cause: failure });
  }
  return (call: { uri: string }) => {
    // A page that reports the same booking again causes no second send. The uri is noted only when
    // `send` returns something truthy, so a call that wasn't taken can be reported once more.
    if (call.uri !== uri && send(call)) setUri(call.uri);
  };
}

const ConciergeScheduleSkeleton = () => (
  <View aria-busy testID="concierge-schedule-skeleton" style={styles.screen}>
    <SkeletonText type="headline" size="small" />
    <SkeletonText size="large" lines={2} />
    <Skeleton style={styles.page} />
  </View>
);

const styles = StyleSheet.create((theme) => ({
  content: { flexGrow: 1 },
  screen: { flexGrow: 1, gap: theme.spacing.md },
  page: { flexGrow: 1 },
}));
