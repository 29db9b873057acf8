import { useEffect, useRef, useState, type ReactNode } from 'react';
import { useWindowDimensions, View, type HostInstance, type ViewStyle } from 'react-native';
import Animated, { FadeIn, FadeOut } from 'react-native-reanimated';
import { StyleSheet } from 'react-native-unistyles';

import { Text } from '../text';

const LONG_TOUCH_MS = 500;
const READING_MS = 2500;
/** A hint may be wider than its child, but keeps this margin to the window's edge. */
const WIDTH = 240;
const MARGIN = 8;

type TooltipProps = {
  text: string;
  noWrap?: boolean;
  children: ReactNode;
};

/** A hint above its child, while a pointer rests on it or after a long touch. */
export function Tooltip({ text, noWrap = false, children }: TooltipProps) {
  const [isShown, setIsShown] = useState(false);
  const [room, setRoom] = useState<ViewStyle>();
  const child = useRef<HostInstance>(null);
  const window = useWindowDimensions();
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(timer.current), []);

  const showAfter = (delay: number) => {
    clearTimeout(timer.current);
    timer.current = setTimeout(() => {
      child.current?.measureInWindow((x, _y, width) => setRoom(roomAbove(x, width, window.width)));
      setIsShown(true);
    }, delay);
  };
  const hideAfter = (delay: number) => {
    clearTimeout(timer.current);
    timer.current = setTimeout(() => setIsShown(false), delay);
  };

  return (
    <View
      ref={child}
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
          style={[styles.place, room]}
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

/** Centred over the child, as far as the edges of the window let it. */
const roomAbove = (x: number, childWidth: number, windowWidth: number): ViewStyle => {
  const width = Math.min(Math.max(childWidth, WIDTH), windowWidth - 2 * MARGIN);
  const centred = x + (childWidth - width) / 2;
  const left = Math.min(Math.max(centred, MARGIN), windowWidth - MARGIN - width);
  const alignItems = left > centred ? 'flex-start' : left < centred ? 'flex-end' : 'center';
  return { left: left - x, width, alignItems };
};

const styles = StyleSheet.create((theme) => ({
  place: {
    position: 'absolute',
    bottom: '100%',
    left: 0,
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
