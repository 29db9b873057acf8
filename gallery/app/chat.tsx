/*
 * Lays out the chat components in their different states: a conversation with pictures, a file, a
 * rating and a failed message, then loading messages, avatars and text fields. Most of it is
 * fixed. The rating lives in the page and each text field keeps its own text, so these respond to
 * use, while opening the file, "Try again" and "Edit" do nothing. The resident's messages carry a
 * `spokenSender` where there is text, and the other side has either that or a visible
 * `senderLabel`.
 */
import { useState } from 'react';
import { View } from 'react-native';
import { StyleSheet } from 'react-native-unistyles';
import {
  AIAvatar,
  ChatEventMarker,
  ChatMessage,
  ChatMessageError,
  ChatMessageRating,
  ChatTextField,
  ChatTextFieldAttachmentIcon,
  ChipV2,
  ProfileAvatar,
  type Rating,
} from 'design-system';
import { Example, Examples, Row } from '../examples';
import { picture } from '../picture';

export default function Chat() {
  // Null means that nothing is rated yet. The value goes into the rating component and comes back
  // through its callback, so a press shows only because it is stored here.
  const [rating, setRating] = useState<Rating>(null);
  return (
    <Examples title="Chat">
      <Example title="A conversation">
        <View style={styles.conversation}>
          <ChatEventMarker>Yesterday</ChatEventMarker>
          <ChatMessage messageRole="user" spokenSender="Resident">
            Hello! The kitchen tap drips.
          </ChatMessage>
          <ChatMessage messageRole="user" spokenSender="Resident" timestamp="4:02 PM">
            It started this morning, and by now there is a puddle under the sink.
          </ChatMessage>
          <ChatMessage
            messageRole="pm"
            senderLabel="Lakeside Apartments"
            showAvatarSpacing
            images={[{ uri: picture(1), accessibilityLabel: 'valve.jpg' }]}
          >
            Thank you for telling us. Can you close this valve?
          </ChatMessage>
          <ChatMessage
            messageRole="pm"
            spokenSender="Lakeside Apartments"
            avatar={<ProfileAvatar />}
            timestamp="4:10 PM"
            files={[{ name: 'House rules.pdf', onOpen: () => {} }]}
          >
            Somebody comes tomorrow at nine.
          </ChatMessage>
          <ChatEventMarker dividers>Today</ChatEventMarker>
          <ChatMessage
            messageRole="ai"
            senderLabel="AI Concierge"
            ratingActions={<ChatMessageRating activeRating={rating} onRatingChange={setRating} />}
          >
            Your appointment is at nine. You don’t have to be at home: the technician has a key.
          </ChatMessage>
          <ChatMessage
            messageRole="user"
            spokenSender="Resident"
            error={
              <ChatMessageError
                message="Failed to send."
                retryMessage="Try again"
                onRetry={() => {}}
                editMessage="Edit"
                onEdit={() => {}}
              />
            }
          >
            Thanks
          </ChatMessage>
          <ChatEventMarker type="error" dividers>
            The conversation was closed
          </ChatEventMarker>
        </View>
      </Example>

      <Example title="Somebody is writing">
        <View style={styles.conversation}>
          <ChatMessage messageRole="pm" loading />
          <ChatMessage messageRole="user" loading />
          <ChatMessage messageRole="ai" loading />
        </View>
      </Example>

      <Example title="Pictures">
        <View style={styles.conversation}>
          <ChatMessage
            messageRole="user"
            images={[{ uri: picture(2), isLoading: true }]}
            timestamp="Just now"
          />
          <ChatMessage
            messageRole="pm"
            avatar="LA"
            images={[{ uri: '/not-there.jpg' }, { uri: picture(3) }]}
            timestamp="Just now"
          />
        </View>
      </Example>

      <Example title="Marks">
        <Row>
          <AIAvatar />
          <AIAvatar loading />
          <ProfileAvatar />
        </Row>
      </Example>

      <Example title="Text fields">
        <View style={[styles.conversation, styles.fields]}>
          <Composer />
          <Composer initialText={'Many words. '.repeat(62)} />
          <Composer initialText="On its way" isDisabled />
        </View>
      </Example>
    </Examples>
  );
}

/**
 * A text field that owns its text and empties it on sending; nothing is sent anywhere. The page
 * uses it three times: empty, nearly full and disabled. The second starts with 62 times 12
 * characters, which is 744 of the 800 allowed, so a few more words reach the limit.
 */
function Composer({
  initialText = '',
  isDisabled,
}: {
  /**
   * Also decides about the chip above the field, which appears only when no initial text is given.
   * It looks at this prop and not at the typed text, so the chip stays while somebody writes.
   */
  initialText?: string;
  /**
   * Goes to the field and to the attachment icon separately, since the icon is an element made
   * here and would otherwise stay enabled.
   */
  isDisabled?: boolean;
}) {
  // The prop counts for the first render only; a later change to it would not replace what is in
  // the field.
  const [text, setText] = useState(initialText);
  return (
    <ChatTextField
      value={text}
      onChangeText={setText}
      onSend={() => setText('')}
      isDisabled={isDisabled}
      placeholder="Reply..."
      maxLength={800}
      attachmentIcon={<ChatTextFieldAttachmentIcon isDisabled={isDisabled} />}
      renderAbove={initialText ? undefined : <ChipV2>Yes, please</ChipV2>}
    />
  );
}

/**
 * The negative margin widens the background by `md` on both sides. The text fields add the same
 * `md` as padding, so their edges are back where they would be without either.
 */
const styles = StyleSheet.create((theme) => ({
  conversation: {
    marginHorizontal: -theme.spacing.md,
    backgroundColor: theme.colors.containerLowest,
  },
  fields: { gap: theme.spacing.xxl, padding: theme.spacing.md },
}));
