import {
  AlertBanner,
  breakpoints,
  Button,
  Heading,
  Icon,
  Text,
  TextLink,
  useResponsiveLayout,
  type IconName,
} from 'design-system';
import { useRouter } from 'expo-router';
import type { ReactNode } from 'react';
import { useTranslation } from 'react-i18next';
import { View } from 'react-native';
import { StyleSheet } from 'react-native-unistyles';
import { graphql } from '@/shared/api/graphql';
import { isProblem } from '@/shared/api/read-answer';
import { Constants } from '@/shared/configuration/constants';
import { OnboardingError } from '@/shared/errors/errors';
import { useOpenUrl } from '@/shared/navigation/use-open-url';
import { StillChecking } from '@/shared/outbox/still-checking';
import { useSendOrThrow } from '@/shared/outbox/use-send-or-throw';
import { Page } from '@/shared/page/page';
import { WaitingButton } from '@/shared/page/waiting-button';
import { useTaskWriter } from '@/shared/residency/move-in-task-writer';
import { useHomeAnswer } from '@/shared/session/use-home-answer';
import { UtilitiesPage } from '../utilities-page';
import { useUtilityTitle } from '../use-utility-title';
import { UtilityIcon } from '../utility-icon';
import { ConciergeIntroImage } from './concierge-intro-image';
import { ConciergeIntroSkeleton } from './concierge-intro-skeleton';
import { consentSending } from './consent-sending';
import { useConciergeCall } from './use-concierge-call';

const ConciergeIntroQuery = graphql(`
  query ConciergeIntro($residencyId: ID!) {
    residentUtilityProviders(residencyId: $residencyId) {
      __typename
      ... on ResidentUtilityProviders {
        providers {
          id
          utilityType
        }
      }
      ... on Problem {
        message
      }
    }
    onboardingFlowSteps(residencyId: $residencyId) {
      __typename
      ... on OnboardingFlowStepsType {
        onboardingFlowSteps {
          id
          name
          status
          actionRequired
        }
      }
    }
    scheduledConciergeCall(residencyId: $residencyId) {
      __typename
      ... on ScheduledConciergeCallType {
        id
      }
      ... on Problem {
        message
      }
    }
    residentOnboardingSettings(residencyId: $residencyId) {
      __typename
      ... on ResidentOnboardingSettings {
        obligatedUtilitiesRequired
      }
    }
  }
`);

/** Offers the help of a concierge, and asks for consent to it. */
export const ConciergeIntroScreen = () => (
  <UtilitiesPage testID="onboarding-concierge-intro-screen">
    <Page.ContextScrollView contentContainerStyle={styles.content}>
      <ConciergeIntro />
    </Page.ContextScrollView>
  </UtilitiesPage>
);

function ConciergeIntro() {
  const { t } = useTranslation('onboarding', { keyPrefix: 'utilities.conciergeIntro' });
  const { width } = useResponsiveLayout();
  const { data, failure } = useHomeAnswer(ConciergeIntroQuery, { inParts: true });
  const { residentUtilityProviders: utilities, scheduledConciergeCall: call } = data ?? {};
  const { isBooked, partner } = useConciergeCall(call);
  if (isProblem(utilities)) throw new OnboardingError(utilities.message);
  if (isProblem(call)) throw new OnboardingError(call.message);
  if (failure && !utilities) throw new OnboardingError(failure.message, { cause: failure });
  if (!utilities || !partner.initialized) return <ConciergeIntroSkeleton />;

  const { providers } = utilities;
  const hasProviders = providers.length > 0;
  const isOver = !hasProviders && isBooked;
  const isPhone = width < breakpoints._sm_nav;
  return (
    <>
      {isOver && <AlertBanner intent="info" text={t('scheduledCallBanner')} />}
      <View style={styles.image}>
        <ConciergeIntroImage
          {...(isPhone ? { width: 180, height: 126 } : { width: 200, height: 140 })}
        />
      </View>
      <View style={styles.texts}>
        <Heading>{t('title')}</Heading>
        <Text type="body-large">{t('body')}</Text>
      </View>
      <View style={styles.columns}>
        {hasProviders && (
          <ServiceColumn title={t('requiredUtilities')}>
            {providers.map(({ id, utilityType }) => (
              <Utility key={id} kind={utilityType} />
            ))}
          </ServiceColumn>
        )}
        <ServiceColumn title={hasProviders ? t('additionalServices.title') : undefined}>
          <AdditionalService icon="wifi" text={t('additionalServices.internet')} />
          <AdditionalService icon="wrench-outline" text={t('additionalServices.moving')} />
          <AdditionalService icon="shield-check-outline" text={t('additionalServices.security')} />
        </ServiceColumn>
      </View>
      <Decision hasProviders={hasProviders} isOver={isOver} />
    </>
  );
}

function ServiceColumn({ title, children }: { title?: string; children: ReactNode }) {
  return (
    <View style={styles.column}>
      {title && (
        <Text type="body-small" weight="bold">
          {title}
        </Text>
      )}
      {children}
    </View>
  );
}

const Utility = ({ kind }: { kind: string }) => (
  <Service text={useUtilityTitle()(kind)}>
    <UtilityIcon kind={kind} />
  </Service>
);

const AdditionalService = ({ icon, text }: { icon: IconName; text: string }) => (
  <Service text={text}>
    <Icon name={icon} />
  </Service>
);

const Service = ({ text, children }: { text: string; children: ReactNode }) => (
  <View style={styles.service}>
    <View style={styles.tile}>{children}</View>
    <Text style={styles.serviceName}>{text}</Text>
  </View>
);

type DecisionProps = {
  hasProviders: boolean;
  /** There is nothing to set up, and a call is booked: nothing is left to decide. */
  isOver: boolean;
};

function Decision({ hasProviders, isOver }: DecisionProps) {
  const { t } = useTranslation('onboarding', { keyPrefix: 'utilities.conciergeIntro' });
  const router = useRouter();
  const { openUrl } = useOpenUrl();
  const writeTask = useTaskWriter();
  const {
    send: consent,
    isSending,
    isInDoubt,
  } = useSendOrThrow(consentSending, {
    onArrived: () => {
      if (!hasProviders) writeTask('conciergeAnswered');
      router.navigate('/onboarding/utilities/concierge');
    },
    errorOf: (cause) => new OnboardingError('Failed to record concierge consent', { cause }),
  });
  const decline = () => {
    writeTask('conciergeAnswered');
    if (hasProviders) router.navigate('/onboarding/utilities');
    else router.dismissTo('/onboarding');
  };
  const isDisabled = isOver || isSending;
  return (
    <View style={styles.decision}>
      <Text type="body-small" style={styles.consent}>
        {t('consentCopyPrefix')}
        <TextLink
          type="body-small"
          trackingId="concierge-intro-terms-link"
          onPress={() => openUrl(Constants.CONCIERGE_TERMS_URL, { prependWithBase: false })}
        >
          {t('consentCopyLink')}
        </TextLink>
        {t('consentCopySuffix')}
      </Text>
      <StillChecking isInDoubt={isInDoubt}>
        <WaitingButton
          text={t('continue')}
          trackingId="concierge-intro-continue"
          isDisabled={isOver}
          isWaiting={isSending}
          onPress={() => consent({})}
        />
      </StillChecking>
      <Button
        type="text"
        text={hasProviders ? t('setUpManually') : t('notInterested')}
        trackingId="concierge-intro-set-up-manually"
        isDisabled={isDisabled}
        onPress={decline}
      />
    </View>
  );
}

const styles = StyleSheet.create((theme) => ({
  content: { flexGrow: 1, gap: theme.spacing.lg },
  image: { alignSelf: 'center' },
  texts: { gap: theme.spacing.xs },
  columns: { flexDirection: 'row', gap: theme.spacing.md },
  column: { flex: 1, gap: theme.spacing.sm },
  service: { flexDirection: 'row', alignItems: 'center', gap: theme.spacing.xs },
  serviceName: { flexShrink: 1 },
  tile: {
    padding: theme.spacing.xxs,
    borderRadius: theme.shape.corner.sm,
    backgroundColor: theme.colors.containerLow,
  },
  decision: { marginTop: 'auto', paddingTop: theme.spacing.lg, gap: theme.spacing.xs },
  consent: { textAlign: 'center', marginBottom: theme.spacing.xs },
}));
