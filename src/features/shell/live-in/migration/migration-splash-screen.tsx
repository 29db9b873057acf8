import { useIsFocused, useRouter } from 'expo-router';
import { useTranslation } from 'react-i18next';
import { ScrollView, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { StyleSheet } from 'react-native-unistyles';
import { useMutation } from 'urql';
import { Button, Text, useResponsiveLayout } from 'design-system';
import { graphql } from '@/shared/api/graphql';
import { useFocusEffect } from '@/shared/navigation/use-focus-effect';
import { useOpenUrl } from '@/shared/navigation/use-open-url';
import { Head } from '@/shared/page/head';
import { Page } from '@/shared/page/page';
import { HearthlaneLogoMark } from '../hearthlane-logo';
import { MovingRooms } from './moving-rooms';
import { OpenTheDoorToHearthlane } from './open-the-door-to-hearthlane';

const MarkSplashScreenAsSeen = graphql(`
  mutation MarkSplashScreenAsSeen($input: UpdateUserMigrationInput!) {
    updateUserMigration(input: $input) {
      __typename
      ... on User {
        id
        showMigrationSplashScreen
      }
    }
  }
`);

/** Tells residents once that the app they know has a new name and look. */
export function MigrationSplashScreenRoute() {
  const { t } = useTranslation('common', { keyPrefix: 'migration' });
  const { isLandscapeLayout } = useResponsiveLayout();
  const { top } = useSafeAreaInsets();
  const isFocused = useIsFocused();
  const [, markAsSeen] = useMutation(MarkSplashScreenAsSeen);
  useFocusEffect(
    // When this fails, the splash shows again at the next start.
    () => void markAsSeen({ input: { hasSeenSplashScreen: true } }),
    [markAsSeen],
  );
  return (
    <Page.Container testID="migration-splash-screen" style={[styles.page, { paddingTop: top }]}>
      {isFocused && <Head title={t('title')} />}
      <View aria-hidden style={[styles.background, isLandscapeLayout && styles.backgroundAtEdge]}>
        <HearthlaneLogoMark
          width={isLandscapeLayout ? '50%' : '100%'}
          height="65%"
          opacity={0.06}
        />
      </View>
      <ScrollView
        contentContainerStyle={[styles.content, isLandscapeLayout && styles.centredContent]}
      >
        <MigrationSplashScreen />
      </ScrollView>
      {!isLandscapeLayout && <Footer />}
    </Page.Container>
  );
}

function MigrationSplashScreen() {
  const { t } = useTranslation('common', { keyPrefix: 'migration' });
  const { isLandscapeLayout } = useResponsiveLayout();
  return (
    <>
      <OpenTheDoorToHearthlane />
      <View style={isLandscapeLayout ? styles.row : styles.column}>
        {!isLandscapeLayout && <MovingRooms />}
        <View style={[styles.texts, isLandscapeLayout && styles.textsInRow]}>
          <Text
            role="heading"
            type={isLandscapeLayout ? 'display-large' : 'display-medium'}
            // With larger letters, the longest word wouldn't fit into a line.
            maxFontSizeMultiplier={1.3}
          >
            {t('title')}
          </Text>
          <Text type={isLandscapeLayout ? 'body-large' : 'body-medium'}>{t('body')}</Text>
          {isLandscapeLayout && <Footer />}
        </View>
        {isLandscapeLayout && <MovingRooms />}
      </View>
    </>
  );
}

function Footer() {
  const { t } = useTranslation('common', { keyPrefix: 'migration' });
  const { isLandscapeLayout } = useResponsiveLayout();
  const router = useRouter();
  const { openUrl } = useOpenUrl();
  return (
    <View style={[styles.footer, isLandscapeLayout && styles.footerInRow]}>
      <Button
        text={t('confirmButton')}
        onPress={() => router.dismissTo('/')}
        trackingId="migration-splash-screen-continue-button"
        style={isLandscapeLayout && styles.half}
      />
      <Button
        type="text"
        text={t('learnMoreButton')}
        onPress={() => openUrl('help/10258369-welcome-to-hearthlane')}
        trackingId="migration-splash-screen-learn-more-button"
        style={isLandscapeLayout && styles.third}
      />
    </View>
  );
}

const styles = StyleSheet.create((theme, runtime) => ({
  page: {
    paddingBottom: runtime.insets.bottom,
    backgroundColor: theme.colors.containerLowest,
  },
  background: {
    position: 'absolute',
    inset: 0,
    alignItems: 'center',
    justifyContent: 'center',
  },
  backgroundAtEdge: { alignItems: 'flex-end' },
  content: {
    flexGrow: 1,
    gap: theme.spacing.lg,
    padding: theme.spacing.lg,
  },
  centredContent: { justifyContent: 'center' },
  column: { flexGrow: 1, justifyContent: 'center', gap: theme.spacing.lg },
  row: { flexDirection: 'row', alignItems: 'center', gap: theme.spacing.lg },
  texts: { gap: theme.spacing.sm },
  textsInRow: { flex: 1 },
  footer: {
    gap: theme.spacing.sm,
    paddingHorizontal: theme.spacing.lg,
    paddingVertical: theme.spacing.md,
  },
  footerInRow: { flexDirection: 'row', paddingHorizontal: 0 },
  half: { width: '50%' },
  third: { width: '30%' },
}));
