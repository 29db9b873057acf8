import { useEffect, useRef, useState, type ReactNode } from 'react';
import { View } from 'react-native';
import Animated, { FadeIn, FadeOut } from 'react-native-reanimated';
import { StyleSheet } from 'react-native-unistyles';

import { Text } from '../text';

const LONG_TOUCH_MS = 500;
const READING_MS = 2500;

export type TooltipProps = {
  text: string;
  /** Keeps the text on one line. */
  noWrap?: boolean;
  children: ReactNode;
};

/** A hint above its child, for a pointer or the keyboard's focus on it, or a long touch. */
export function Tooltip({ text, noWrap = false, children }: TooltipProps) {
  const [isShown, setIsShown] = useState(false);
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(timer.current), []);

  const showAfter = (delay: number) => {
    clearTimeout(timer.current);
    timer.current = setTimeout(() => setIsShown(true), delay);
  };
  const hideAfter = (delay: number) => {
    clearTimeout(timer.current);
    timer.current = setTimeout(() => setIsShown(false), delay);
  };

  return (
    <View
      onPointerEnter={(event) => {
        if (event.nativeEvent.pointerType === 'mouse') showAfter(LONG_TOUCH_MS);
      }}
      onPointerLeave={(event) => {
        if (event.nativeEvent.pointerType === 'mouse') hideAfter(0);
      }}
      onTouchStart={() => showAfter(LONG_TOUCH_MS)}
      onTouchEnd={() => hideAfter(isShown ? READING_MS : 0)}
      onTouchCancel={() => hideAfter(0)}
    >
      {children}
      {isShown && (
        <Animated.View
          role="tooltip"
          entering={FadeIn.duration(150)}
          exiting={FadeOut.duration(100)}
          style={styles.place}
        >
          <View style={styles.hint}>
            <Text type="body-small" color="inverseOnSurface" numberOfLines={noWrap ? 1 : undefined}>
              {text}
            </Text>
          </View>
        </Animated.View>
      )}
    </View>
  );
}

const styles = StyleSheet.create((theme) => ({
  place: {
    position: 'absolute',
    bottom: '100%',
    left: 0,
    right: 0,
    alignItems: 'center',
    paddingBottom: theme.spacing.xxs,
    pointerEvents: 'none',
  },
  hint: {
    maxWidth: '100%',
    paddingVertical: theme.spacing.xxs,
    paddingHorizontal: theme.spacing.xs,
    borderRadius: theme.shape.corner.xs,
    backgroundColor: theme.colors.inverseSurface,
  },
}));
