import { Text, useHeaderHeightSafe } from 'design-system';
import { useTranslation } from 'react-i18next';
import { Pressable, View } from 'react-native';
import { KeyboardAvoidingView, KeyboardController } from 'react-native-keyboard-controller';
import Animated from 'react-native-reanimated';
import { StyleSheet } from 'react-native-unistyles';
import type { ChatListControls } from '@/shared/chat-list/chat-list-props';
import { ChatArt } from './speech-bubbles-image';
import { useIsConciergeEnabled } from './use-is-concierge-enabled';

/** Where there is a concierge, it introduces itself, until the resident has written something. */
export function ConversationEmptyState({ chat }: { chat: ChatListControls }) {
  const { t } = useTranslation('messages', { keyPrefix: 'conversationPage.emptyState' });
  const isGreeting = useIsConciergeEnabled() !== false;
  return (
    <KeyboardAvoidingView
      behavior="padding"
      keyboardVerticalOffset={useHeaderHeightSafe() + 40}
      testID="conversation-empty-state"
      style={fill}
    >
      <Animated.View style={[fill, chat.composerRoomStyle]}>
        <Pressable
          accessible={false}
          tabIndex={-1}
          onPress={() => void KeyboardController.dismiss()}
          style={styles.content}
        >
          <View aria-hidden style={styles.art}>
            <ChatArt width="100%" height="100%" />
          </View>
          {isGreeting && (
            <>
              <Text type="headline-medium" testID="conversation-empty-state-headline" isCentred>
                {t('headline')}
              </Text>
              <Text
                type="title-large"
                color="onSurfaceVariant"
                testID="conversation-empty-state-description"
                isCentred
              >
                {t('description')}
              </Text>
            </>
          )}
        </Pressable>
      </Animated.View>
    </KeyboardAvoidingView>
  );
}

const fill = { flex: 1 } as const;

const styles = StyleSheet.create((theme) => ({
  content: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    gap: theme.spacing.xs,
    paddingHorizontal: theme.spacing.lg,
    // On a small phone with its keyboard open, the greeting ends where the composer's field begins.
    marginBottom: -theme.spacing.md,
    paddingBottom: theme.spacing.md,
    overflow: 'hidden',
  },
  art: { width: '100%', maxWidth: 240, aspectRatio: 1, flexShrink: 1 },
}));
