/*
 * Shows the end of the move-in and hands the home over when the resident presses the button. A
 * query tells whether the home is `onboardingOnly`, the router's context holds the status that was
 * reached, and the press sends both through `handOverSending`. Nothing here navigates: the sending
 * itself opens the home's screens once the answer has arrived. Until the query is answered,
 * skeletons of the same layout stand in for the content.
 */
import {
  breakpoints,
  ButtonFooter,
  Column,
  Heading,
  LayoutContainer,
  Skeleton,
  SkeletonText,
  Text,
  useResponsiveLayout,
} from 'design-system';
import { useTranslation } from 'react-i18next';
import { View } from 'react-native';
import { StyleSheet } from 'react-native-unistyles';
import { graphql } from '@/shared/api/graphql';
import { useAnswer } from '@/shared/api/use-answer';
import { OnboardingError } from '@/shared/errors/errors';
import { useWhen } from '@/shared/hooks/use-when';
import { useSendOrThrow } from '@/shared/outbox/use-send-or-throw';
import { StillChecking } from '@/shared/outbox/still-checking';
import { WaitingButton } from '@/shared/page/waiting-button';
import { useResidencyId } from '@/shared/session/session-hooks';
import { MoveInPage } from '../move-in-page';
import { useOnboardingRouter } from '../router/onboarding-router-context';
import { onboardingErrorOf } from '../use-update-onboarding-status';
import { CompletedImage } from './completed-image';
import { handOverSending } from './hand-over';
import { requestAppReview } from './request-app-review';

/**
 * The screen takes `onboardingOnly` from this. It decides which kind of home the hand-over marks
 * the unit as, and whether the portal is opened afterwards.
 */
const residencySettingsAndResideskRedirectUrlsQuery = graphql(`
  query residencySettingsAndResideskRedirectUrlsQuery(
    $residencyId: ID!
    $resideskInitialPath: String!
    $hearthlaneDeepLink: String
    $addTenantUuidQueryParam: Boolean
    $addRemoteTrueQueryParam: Boolean
    $addOnboardingCompleteTrueQueryParam: Boolean
  ) {
    residency(residencyId: $residencyId) {
      __typename
      ... on Residency {
        id
        onboardingOnly
      }
      ... on GenericProblem {
        message
      }
    }
    onboardingResideskRedirectUrls(
      residencyId: $residencyId
      resideskInitialPath: $resideskInitialPath
      hearthlaneDeepLink: $hearthlaneDeepLink
      addTenantUuidQueryParam: $addTenantUuidQueryParam
      addRemoteTrueQueryParam: $addRemoteTrueQueryParam
      addOnboardingCompleteTrueQueryParam: $addOnboardingCompleteTrueQueryParam
    ) {
      __typename
      ... on OnboardingResideskRedirectUrlsType {
        webRedirectUrl
      }
      ... on Problem {
        message
      }
    }
  }
`);

/** The last screen of the move-in: the next press leads home. */
export function TasksComplete() {
  const { t } = useTranslation('onboarding', { keyPrefix: 'tasksComplete' });
  const { width } = useResponsiveLayout();
  const { data, isLoading } = useAnswer({
    query: residencySettingsAndResideskRedirectUrlsQuery,
    variables: {
      residencyId: useResidencyId(),
      resideskInitialPath: '/',
      addTenantUuidQueryParam: true,
      addOnboardingCompleteTrueQueryParam: true,
    },
    orThrow: OnboardingError,
  });
  // The review is asked for once the page has loaded, so that its dialog doesn't come up over
  // skeletons. `requestAppReview` catches its own failures, so the promise can be left alone.
  useWhen(!isLoading, requestAppReview);
  // Two limits give three layouts. Below the first the button sits in a footer; from there on it
  // stands under the text, beside the picture; from the second the picture grows and the button
  // gets a fixed width.
  const isPhone = width < breakpoints._sm_nav;
  const isWide = width >= breakpoints._xl_nav;
  // The skeleton and the picture both take this size, so nothing jumps when one replaces the
  // other.
  const imageSize = isWide ? { width: 350, height: 339 } : { width: 302, height: 300 };

  // Made once and placed once: in the footer on a phone, otherwise in the text's column. It waits
  // for `data` itself, as the press needs the answer; the `false` only fills the gap while the
  // skeleton shows.
  const goHome = (
    <Skeleton isLoading={!data} style={styles.buttonSkeleton}>
      <GoHomeButton onboardingOnly={data?.residency.onboardingOnly ?? false} />
    </Skeleton>
  );
  return (
    <MoveInPage
      title={t('title')}
      testID="onboarding-tasks-complete-page"
      StickyFooterComponent={isPhone && <ButtonFooter type="stacked">{goHome}</ButtonFooter>}
    >
      <LayoutContainer breakpoint="_sm_nav" style={[styles.page, !isPhone && styles.sideBySide]}>
        <Column style={styles.picture}>
          <Skeleton variant="rectangle" isLoading={isLoading} style={[styles.image, imageSize]}>
            <View style={styles.image}>
              <CompletedImage {...imageSize} />
            </View>
          </Skeleton>
        </Column>
        <Column style={styles.column}>
          <SkeletonText type="headline" size="large" isLoading={isLoading}>
            <Heading type="headline-large" isCentred>
              {t('title')}
            </Heading>
          </SkeletonText>
          <SkeletonText size="large" lines={4} isLoading={isLoading}>
            <Text type="body-large" color="onSurfaceVariant" isCentred>
              {t('subtitle')}
            </Text>
          </SkeletonText>
          {!isPhone && <View style={isWide && styles.wideButton}>{goHome}</View>}
        </Column>
      </LayoutContainer>
    </MoveInPage>
  );
}

/**
 * A component of its own, so that the state of the sending stays with the button and doesn't
 * render the whole page again.
 */
function GoHomeButton({ onboardingOnly }: { onboardingOnly: boolean }) {
  const { t } = useTranslation('onboarding', { keyPrefix: 'tasksComplete' });
  // The status that the screen before passed on with `CONTINUE`. When the hub ended with
  // "Bypassed", this is "Bypassed", and the hand-over sends just that.
  const { onboardingStatus } = useOnboardingRouter().context;
  // There is nothing to do on success here, because `handOverSending` moves the app on by itself,
  // also when this screen is no longer showing.
  const { send, isSending, isInDoubt } = useSendOrThrow(handOverSending, {
    errorOf: onboardingErrorOf,
  });
  return (
    <StillChecking isInDoubt={isInDoubt}>
      <WaitingButton
        text={t('continue')}
        trackingId="complete-onboarding"
        isWaiting={isSending}
        onPress={() => send({ onboardingOnly, onboardingStatus })}
      />
    </StillChecking>
  );
}

/**
 * Only the page grows. The picture and the column keep their natural size, so that
 * `justifyContent` can centre them together in the free space.
 */
const styles = StyleSheet.create((theme) => ({
  page: { flexGrow: 1, justifyContent: 'center' },
  sideBySide: { alignItems: 'center' },
  picture: { flexGrow: 0, flexShrink: 0 },
  column: { flexGrow: 0 },
  image: { alignSelf: 'center' },
  wideButton: { alignSelf: 'center', width: 162 },
  buttonSkeleton: { height: 48, borderRadius: theme.shape.corner.full },
}));
