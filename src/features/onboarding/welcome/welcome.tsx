import {
  breakpoints,
  ButtonFooter,
  Callout,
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
import { StillChecking } from '@/shared/outbox/still-checking';
import { UnitAddressSelector } from '@/shared/page/unit-address-selector';
import { WaitingButton } from '@/shared/page/waiting-button';
import { useCombinedUnits } from '@/shared/session/session-hooks';
import { MoveInPage } from '../move-in-page';
import { useOnboardingRouter } from '../router/onboarding-router-context';
import { useUpdateOnboardingStatus } from '../use-update-onboarding-status';
import { useNewHome } from './use-new-home';
import { WelcomeImage } from './welcome-image';

/** The first screen that a new resident sees. */
export function Welcome() {
  const { t } = useTranslation('onboarding', { keyPrefix: 'welcome' });
  const { width, height } = useResponsiveLayout();
  const { isLoading, address, portfolioName } = useNewHome();
  const hasChoice = useCombinedUnits().length > 1;
  const isPhone = width < breakpoints._sm_nav;
  const isWide = width >= breakpoints._xl_nav;
  const imageSize = imageSizeFor(width, height);

  const start = <StartButton isLoading={isLoading} />;
  return (
    <MoveInPage
      title={t('title', { portfolioName })}
      testID="welcome-page"
      StickyFooterComponent={isPhone && <ButtonFooter type="stacked">{start}</ButtonFooter>}
    >
      {hasChoice && <UnitAddressSelector />}
      <LayoutContainer breakpoint="_xl_nav" style={[styles.page, isWide && styles.sideBySide]}>
        <Column style={styles.picture}>
          <Skeleton variant="circle" isLoading={isLoading} style={[styles.image, imageSize]}>
            <View style={styles.image}>
              <WelcomeImage {...imageSize} />
            </View>
          </Skeleton>
        </Column>
        <Column style={[styles.column, !isWide && styles.measure]}>
          <SkeletonText
            type="headline"
            size="large"
            isLoading={isLoading}
            testID="skeleton-text-body1"
          >
            <Heading type="headline-large" isCentred>
              {t('body1')}
            </Heading>
          </SkeletonText>
          <Skeleton isLoading={isLoading} style={styles.calloutSkeleton}>
            <Callout
              trackingId="onboarding-address-callout"
              isBodyInteractive={false}
              style={styles.callout}
              title={
                <View style={styles.home}>
                  <Text type="body-large" color="onPrimaryContainer" isCentred>
                    {address}
                  </Text>
                  <Text type="body-large" weight="bold" color="onPrimaryContainer" isCentred>
                    {portfolioName}
                  </Text>
                </View>
              }
            />
          </Skeleton>
          <SkeletonText size="large" lines={2} isLoading={isLoading} testID="skeleton-text-body2">
            <Text type="body-large" color="onSurfaceVariant" isCentred>
              {t('body2')}
            </Text>
          </SkeletonText>
          {!isPhone && start}
        </Column>
      </LayoutContainer>
    </MoveInPage>
  );
}

function StartButton({ isLoading }: { isLoading: boolean }) {
  const { t } = useTranslation('onboarding', { keyPrefix: 'welcome' });
  const { router } = useOnboardingRouter();
  const { updateOnboardingStatus, updatingOnboardingStatus, isInDoubt } = useUpdateOnboardingStatus(
    () => router.send({ type: 'CONTINUE', value: { onboardingStatus: 'InProgress' } }),
  );
  return (
    <Skeleton isLoading={isLoading} style={styles.buttonSkeleton}>
      <StillChecking isInDoubt={isInDoubt}>
        <WaitingButton
          text={t('getStarted')}
          trackingId="start-onboarding"
          isWaiting={updatingOnboardingStatus}
          onPress={() => updateOnboardingStatus('InProgress')}
        />
      </StillChecking>
    </Skeleton>
  );
}

/** The picture leaves room for the texts. */
function imageSizeFor(width: number, height: number) {
  if (width >= breakpoints._xl_nav) return { width: 318, height: 340 };
  if (width >= breakpoints._sm_nav) return { width: 276, height: 294 };
  return height < 700 ? { width: 168, height: 177 } : { width: 200, height: 213 };
}

const styles = StyleSheet.create((theme) => ({
  page: { flexGrow: 1, justifyContent: 'center', gap: theme.spacing.lg },
  sideBySide: { alignItems: 'center' },
  picture: { flexGrow: 0, flexShrink: 0 },
  column: { flexGrow: 0 },
  measure: { alignSelf: 'center', width: '100%', maxWidth: theme.measure },
  image: { alignSelf: 'center' },
  home: { gap: theme.spacing.xxs },
  callout: { minHeight: 80 },
  calloutSkeleton: { height: 80, borderRadius: theme.shape.corner.md },
  buttonSkeleton: { height: 48, borderRadius: theme.shape.corner.full },
}));
