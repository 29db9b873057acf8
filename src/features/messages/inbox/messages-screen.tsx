import { Button } from 'design-system';
import { useRouter } from 'expo-router';
import { useTranslation } from 'react-i18next';
import { View } from 'react-native';
import Svg, { Defs, LinearGradient, Rect, Stop } from 'react-native-svg';
import { StyleSheet, useUnistyles } from 'react-native-unistyles';
import { useSharedRoute } from '@/shared/navigation/route-group';
import { OutdatedNotice } from '@/shared/page/outdated-notice';
import { Page } from '@/shared/page/page';
import { pageStyles } from '@/shared/page/page-styles';
import { NEW_CONVERSATION_ID } from '../inbox-message';
import { ConversationList, GRADIENT_OVERLAY_HEIGHT } from './conversation-list';

export function MessagesScreen({ isModal = false }: { isModal?: boolean }) {
  const { t } = useTranslation('messages', { keyPrefix: 'messagesPage' });
  return (
    <Page
      header={{
        title: t('title'),
        showHeader: true,
        installTitle: true,
        dismissType: 'icon',
        dismissText: t('close'),
      }}
      isModal={isModal}
      disableRouterModals={!isModal}
      hideFeedbackFab
      saysOutdatedItself
      testID="messages-home-screen"
      containerStyle={pageStyles.edgeToEdge}
    >
      <ConversationList />
      <BottomFade />
      <NewMessageButton />
      {/* Neither over the button nor over the newest conversation. */}
      <OutdatedNotice style={styles.aboveButton} />
    </Page>
  );
}

function BottomFade() {
  const { containerLowest } = useUnistyles().theme.colors;
  return (
    <View aria-hidden style={styles.fade}>
      <Svg width="100%" height="100%">
        <Defs>
          <LinearGradient id="inbox-fade" x1="0" y1="0" x2="0" y2="1">
            <Stop offset={0} stopColor={containerLowest} stopOpacity={0} />
            <Stop offset={1} stopColor={containerLowest} stopOpacity={1} />
          </LinearGradient>
        </Defs>
        <Rect width="100%" height="100%" fill="url(#inbox-fade)" />
      </Svg>
    </View>
  );
}

function NewMessageButton() {
  const { t } = useTranslation('messages', { keyPrefix: 'messagesPage' });
  const router = useRouter();
  const conversationRoute = useSharedRoute('conversation');
  const title = t('newMessage');
  return (
    <View pointerEvents="box-none" style={styles.buttonLayer}>
      <Button
        type="filled"
        icon="pencil"
        text={title}
        trackingId="new-message-button"
        // Pressed twice, it opens one.
        onPress={() =>
          router.navigate(conversationRoute({ conversationId: NEW_CONVERSATION_ID, title }))
        }
      />
    </View>
  );
}

const BUTTON_HEIGHT = 48;

const styles = StyleSheet.create((theme, runtime) => ({
  aboveButton: { bottom: Math.max(runtime.insets.bottom, theme.spacing.lg) + BUTTON_HEIGHT },
  fade: {
    position: 'absolute',
    bottom: 0,
    left: 0,
    right: 0,
    height: GRADIENT_OVERLAY_HEIGHT,
    pointerEvents: 'none',
  },
  buttonLayer: {
    position: 'absolute',
    bottom: Math.max(runtime.insets.bottom, theme.spacing.lg),
    left: 0,
    right: 0,
    alignItems: 'center',
  },
}));
