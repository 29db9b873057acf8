import { useState, type Ref } from 'react';
import { Pressable, View, type HostInstance, type LayoutChangeEvent } from 'react-native';
import { StyleSheet } from 'react-native-unistyles';
import { Text } from '../text';

type ChatMessageErrorProps = {
  ref?: Ref<HostInstance>;
  message: string;
  /** The link that sends again. */
  retryMessage?: string;
  onRetry: () => void;
};

const TOUCH_HEIGHT = 40;

/** Under a message that was not sent. */
export function ChatMessageError({ ref, message, retryMessage, onRetry }: ChatMessageErrorProps) {
  const [slop, setSlop] = useState(0);
  const extendTouchArea = ({ nativeEvent }: LayoutChangeEvent) =>
    setSlop(Math.max(0, (TOUCH_HEIGHT - nativeEvent.layout.height) / 2));

  return (
    <View ref={ref} style={styles.container}>
      <Text type="body-medium" color="errorText">{`${message} `}</Text>
      {retryMessage && (
        <Pressable
          role="button"
          onPress={onRetry}
          onLayout={extendTouchArea}
          hitSlop={{ top: slop, bottom: slop }}
        >
          <Text type="body-medium" color="errorText" style={styles.link}>
            {retryMessage}
          </Text>
        </Pressable>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  container: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center' },
  link: { textDecorationLine: 'underline' },
});
