import { useEffect } from 'react';
import { View } from 'react-native';
import Animated, {
  Easing,
  useAnimatedStyle,
  useReducedMotion,
  useSharedValue,
  withSequence,
  withTiming,
} from 'react-native-reanimated';
import { StyleSheet } from 'react-native-unistyles';
import { useProgressSemantics } from '../progress/progress-semantics';
import { chatStyles, messageTail, type MessageRole } from './chat-styles';
import { repeatFromLast } from './repeat-from-last';

const DOT_RADIUS = 6;
const DOT_DELAYS_MS = [0, 240, 480];

/** The bubble of somebody who is writing. */
export function ChatMessageSkeleton({ messageRole }: { messageRole: MessageRole }) {
  const semantics = useProgressSemantics(undefined);
  return (
    <View
      {...semantics}
      style={chatStyles.messageBodyContainer(messageRole, messageTail(messageRole))}
      testID="chat-message-skeleton"
    >
      <View style={styles.loadingIndicator}>
        {DOT_DELAYS_MS.map((delay) => (
          <Dot key={delay} delay={delay} />
        ))}
      </View>
    </View>
  );
}

function Dot({ delay }: { delay: number }) {
  const radius = useSharedValue(0);
  const opacity = useSharedValue(0);
  const prefersStillness = useReducedMotion();

  useEffect(() => {
    if (prefersStillness) {
      radius.set(DOT_RADIUS);
      opacity.set(1);
    } else {
      radius.set(withRepeatingCircleAnimation(delay));
      opacity.set(withRepeatingCircleOpacityAnimation(delay));
    }
  }, [delay, opacity, prefersStillness, radius]);

  // A scaled circle moves without a new layout or path in every frame.
  const animatedStyle = useAnimatedStyle(() => ({
    opacity: opacity.get(),
    transform: [{ scale: radius.get() / DOT_RADIUS }],
  }));
  return <Animated.View style={[styles.dot, animatedStyle]} />;
}

const withExpandingCircleAnimation = ({ peak, end = 0, low = 0 }: Cycle) => {
  const easing = Easing.inOut(Easing.quad);
  return withSequence(
    withTiming(peak, { duration: 800, easing }),
    withTiming(low, { duration: 800, easing }),
    withTiming(end, { duration: 200 }),
  );
};

const withRepeatingCircleAnimation = (delay: number) =>
  repeatFromLast(() => withExpandingCircleAnimation({ peak: DOT_RADIUS }), delay);

const withRepeatingCircleOpacityAnimation = (delay: number) =>
  repeatFromLast(() => withExpandingCircleAnimation({ peak: 1, low: 0.2, end: 0.7 }), delay);

type Cycle = { peak: number; end?: number; low?: number };

const styles = StyleSheet.create((theme) => ({
  loadingIndicator: {
    flexDirection: 'row',
    justifyContent: 'space-between',
    width: 48,
    marginHorizontal: theme.spacing.sm,
    marginVertical: 6,
  },
  dot: {
    width: DOT_RADIUS * 2,
    height: DOT_RADIUS * 2,
    borderRadius: DOT_RADIUS,
    backgroundColor: theme.colors.outline,
  },
}));
