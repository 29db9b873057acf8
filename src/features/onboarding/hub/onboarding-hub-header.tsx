/*
 * Draws the bar at the top of the hub: the home selector on the left, messages and the way out on
 * the right. The width decides the form of both actions: from the _xl_nav breakpoint on they carry
 * words, below it they are icons. Below it the legal pages and signing out also move into a sheet,
 * which gets its handlers in the payload.
 */
import {
  breakpoints,
  Button,
  IconButton,
  IconWithNotificationBadge,
  PressableSurface,
  SheetManager,
  Text,
  useResponsiveLayout,
  withTracking,
} from 'design-system';
import { useRouter } from 'expo-router';
import { useTranslation } from 'react-i18next';
import { View } from 'react-native';
import { StyleSheet } from 'react-native-unistyles';
import { CONVERSATION_FETCH_LIMIT, GetConversations } from '@/features/messages/documents';
import { signOut } from '@/features/sign-in/ask-to-sign-out';
import { useAnswer } from '@/shared/api/use-answer';
import { UnitAddressSelector } from '@/shared/page/unit-address-selector';
import { useFeatures } from '@/shared/residency/use-features';
import { useCombinedUnits, useResidencyId } from '@/shared/session/session-hooks';
import { OnboardingHubSettingsSheetName } from '../sheets';
import { useLegalPages } from './use-legal-pages';

/** The selected home, and the ways out of the tasks: messages, legal pages, signing out. */
export function OnboardingHubHeader() {
  const { t } = useTranslation('onboarding', { keyPrefix: 'onboardingHub' });
  const isWide = useResponsiveLayout().width >= breakpoints._xl_nav;
  // With a single home there is nothing to choose, so a narrow header leaves the selector out. A
  // wide one shows it regardless.
  const hasChoice = useCombinedUnits().length > 1;
  // Until the features are known, `features` is undefined and the messages button stays away.
  const { data: features } = useFeatures(['resident_messages']);
  const legalPages = useLegalPages();
  return (
    <View style={styles.header}>
      {(hasChoice || isWide) && <UnitAddressSelector style={styles.home} />}
      <View style={styles.actions}>
        {features?.resident_messages && <OnboardingHubMessagesButton />}
        {isWide ? (
          <Button
            type="text"
            text={t('logout')}
            icon="arrow-right"
            trackingId="onboarding-hub-logout"
            onPress={signOut}
          />
        ) : (
          <IconButton
            icon="dots-horizontal"
            aria-label={t('settings')}
            trackingId="onboarding-hub-settings"
            onPress={() =>
              void SheetManager.show(OnboardingHubSettingsSheetName, {
                payload: { ...legalPages, onLogout: signOut },
              })
            }
          />
        )}
      </View>
    </View>
  );
}

/**
 * The wide messages button is built from a bare surface; the wrapper lets it take a trackingId
 * under this component name.
 */
const TrackedRow = withTracking(PressableSurface, { componentName: 'OnboardingHubMessagesButton' });

/**
 * Asks for the conversations just to learn whether one is unread. Both forms share the badge, the
 * tracking id and the press, so a change to those reaches narrow and wide alike.
 */
function OnboardingHubMessagesButton() {
  const { t } = useTranslation('common', { keyPrefix: 'navigation' });
  const router = useRouter();
  const isWide = useResponsiveLayout().width >= breakpoints._xl_nav;
  // The inbox keeps the mark: it is gone once the conversation has been read.
  const { data } = useAnswer({
    query: GetConversations,
    variables: { residencyId: useResidencyId(), first: CONVERSATION_FETCH_LIMIT },
    orThrow: false,
  });
  // Without an answer, be it still loading or failed, the badge is hidden: `?? false` turns the
  // missing value into "nothing unread", and the button works all the same.
  const badge = {
    name: 'forum-outline',
    visible: data?.inboxConversations.hasUnread ?? false,
    badgeOffset: { top: -4, horizontal: 2 },
    testID: 'messages-unread-badge',
  } as const;
  const openMessages = () => router.navigate('/onboarding/messages');

  // The badge's props are spread after those of the IconButton, so its own name, offset and
  // visibility win over whatever the button hands in.
  if (!isWide) {
    return (
      <IconButton
        icon={(drawing) => <IconWithNotificationBadge {...drawing} {...badge} />}
        aria-label={t('contact')}
        trackingId="onboarding-hub-messages"
        onPress={openMessages}
      />
    );
  }
  return (
    <TrackedRow
      role="button"
      layerColor="onSurfaceVariant"
      trackingId="onboarding-hub-messages"
      testID="onboarding-hub-messages"
      onPress={openMessages}
      style={styles.messages}
    >
      <IconWithNotificationBadge {...badge} color="primaryText" size={24} />
      <Text type="label-large" color="primaryText">
        {t('contact')}
      </Text>
    </TrackedRow>
  );
}

/**
 * The automatic left margin keeps the actions at the right edge even when no selector is drawn.
 * With one, the selector shrinks first and leaves the actions their room.
 */
const styles = StyleSheet.create((theme) => ({
  header: { flexDirection: 'row', alignItems: 'center', gap: theme.spacing.xs, minHeight: 48 },
  home: { flexShrink: 1 },
  // The last icon ends where the cards below do.
  actions: {
    flexDirection: 'row',
    alignItems: 'center',
    marginLeft: 'auto',
    marginRight: -theme.spacing.sm,
  },
  messages: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: theme.spacing.xs,
    height: 40,
    paddingHorizontal: theme.spacing.md,
    borderRadius: 40,
  },
}));
