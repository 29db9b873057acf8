import { useState, type Ref } from 'react';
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

const TOUCH_HEIGHT = 40;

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

function Link({ text, onPress }: { text: string; onPress?: () => void }) {
  // A line is too low for a finger, unless its text is large.
  const [height, setHeight] = useState(TOUCH_HEIGHT);
  const slop = Math.max(0, (TOUCH_HEIGHT - height) / 2);
  return (
    <Pressable
      role="button"
      onPress={onPress}
      onLayout={({ nativeEvent }) => setHeight(nativeEvent.layout.height)}
      hitSlop={{ top: slop, bottom: slop }}
    >
      <Text type="body-medium" color="errorText" style={styles.link}>
        {text}
      </Text>
    </Pressable>
  );
}

const styles = StyleSheet.create((theme) => ({
  container: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    columnGap: theme.spacing.sm,
  },
  link: { textDecorationLine: 'underline' },
}));
