import { ChatMessage } from 'design-system';
import { memo, useState, type ComponentType } from 'react';
import { View } from 'react-native';
import Animated, { FadeIn, FadeOut } from 'react-native-reanimated';
import { StyleSheet } from 'react-native-unistyles';
import { timeFormatter } from '@/shared/localization/date-formatters';
import { useFormatter } from '@/shared/localization/use-formatter';
import { Chat, resident, type Interaction } from './chat';
import { getMessageGrouping } from './message-grouping';
import { PreferredTimeSelectionWidget } from './widgets/preferred-time-selection-widget';
import { RadioChipGroupWidget } from './widgets/radio-chip-group-widget';
import { RadioChipsWithOtherModalWidget } from './widgets/radio-chips-with-other-modal-widget';
import { RedirectWidget } from './widgets/redirect-widget';
import { SubmitWidget } from './widgets/submit-widget';
import type { WidgetProps } from './widgets/widget-props';

const widgets: Record<Interaction['type'], ComponentType<WidgetProps>> = {
  RadioChipGroupWidget,
  RadioChipsWithOtherModalWidget,
  PreferredTimeSelectionWidget,
  SubmitWidget,
  RedirectWidget,
};

type MessageProps = {
  chat: Chat;
  prevChat?: Chat;
  nextChat?: Chat;
  /** The answer that counts. */
  answer?: Chat;
  /** The assistant is preparing what comes after this. */
  responding: boolean;
  isLocked: boolean;
  shouldAnimate: boolean;
  onSubmission: (answer: Chat) => void;
};

/** A message older than this has been seen: it only comes back into view. */
const NEW_MS = 1_000;

/** A bubble, the widget that answers it, and the assistant typing. */
export const Message = memo(function Message({
  chat,
  prevChat,
  nextChat,
  answer,
  responding,
  isLocked,
  shouldAnimate,
  onSubmission,
}: MessageProps) {
  const writeTime = useFormatter(timeFormatter);
  const grouping = getMessageGrouping({ chat, prevChat, nextChat });
  const { received, senderLabel, isGroupedWithNext } = grouping;
  const [isNew] = useState(() => Date.now() - chat.timestamp < NEW_MS);
  const [interaction] = chat.interactions;
  const Widget = interaction && widgets[interaction.type];

  return (
    <Animated.View
      entering={shouldAnimate && isNew ? FadeIn.delay(received ? 300 : 0) : undefined}
      exiting={FadeOut}
    >
      {!chat.hidden && (
        <ChatMessage
          messageRole={received ? 'pm' : 'user'}
          senderLabel={senderLabel}
          spokenSender={chat.from.label}
          timestamp={isGroupedWithNext ? '' : writeTime(new Date(chat.timestamp))}
          testID={received ? undefined : 'chat-message-sent-from-me'}
        >
          {chat.message}
        </ChatMessage>
      )}
      {Widget && (
        <View style={interaction.type !== 'RedirectWidget' && styles.widget}>
          <Widget
            options={interaction.options}
            answer={answer}
            isLocked={isLocked}
            handleChange={(label, meta, hidden = true) =>
              onSubmission(new Chat(label, { from: resident, parent: chat, hidden }, meta))
            }
          />
        </View>
      )}
      {responding && <ChatMessage loading messageRole="pm" />}
    </Animated.View>
  );
});

const styles = StyleSheet.create((theme) => ({
  widget: { paddingBottom: theme.spacing.md },
}));
