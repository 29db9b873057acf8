import type { Ref } from 'react';
import { Pressable, View, type HostInstance } from 'react-native';
import { StyleSheet } from 'react-native-unistyles';
import { Text } from '../text';

type ChatMessageErrorProps = {
  ref?: Ref<HostInstance>;
  message: string;
  /** The link that sends again. */
  retryMessage?: string;
  onRetry: () => void;
  /** The link that takes the message back, to change it. */
  editMessage?: string;
  onEdit?: () => void;
};

/** A line is too low for a finger. */
const touchArea = { top: 10, bottom: 10 };

/** Under a message that was not sent. */
export const ChatMessageError = ({
  ref,
  message,
  retryMessage,
  onRetry,
  editMessage,
  onEdit,
}: ChatMessageErrorProps) => (
  <View ref={ref} style={styles.container}>
    <Text type="body-medium" color="errorText">
      {message}
    </Text>
    {retryMessage && <Link text={retryMessage} onPress={onRetry} />}
    {editMessage && <Link text={editMessage} onPress={onEdit} />}
  </View>
);

const Link = ({ text, onPress }: { text: string; onPress?: () => void }) => (
  <Pressable role="button" onPress={onPress} hitSlop={touchArea}>
    <Text type="body-medium" color="errorText" style={styles.link}>
      {text}
    </Text>
  </Pressable>
);

const styles = StyleSheet.create((theme) => ({
  container: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    columnGap: theme.spacing.sm,
  },
  link: { textDecorationLine: 'underline' },
}));
