import { Text, type TextProps } from 'design-system';
import { useEffect, useState } from 'react';
import Animated, { useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';

const fade = { duration: 300 };

/** When the text changes, the old one fades out before the new one fades in. */
export function FadeText({
  children,
  ...text
}: Omit<TextProps, 'children'> & { children: string }) {
  const [shown, setShown] = useState(children);
  const opacity = useSharedValue(1);
  useEffect(() => {
    if (children === shown) {
      opacity.set(withTiming(1, fade));
      return;
    }
    opacity.set(
      withTiming(0, fade, (isOver) => {
        'worklet';
        if (isOver) scheduleOnRN(setShown, children);
      }),
    );
  }, [children, shown, opacity]);
  const style = useAnimatedStyle(() => ({ opacity: opacity.get() }));
  return (
    <Animated.View style={style}>
      <Text {...text}>{shown}</Text>
    </Animated.View>
  );
}
