import { useEffect } from 'react';
import { View } from 'react-native';
import Animated, {
  Easing,
  useAnimatedStyle,
  useReducedMotion,
  useSharedValue,
  withTiming,
  type SharedValue,
} from 'react-native-reanimated';
import { StyleSheet, useUnistyles } from 'react-native-unistyles';
import type { ColorRole } from 'design-system';

const FALL_MS = 2_800;
const PIECES = 36;
const colors: ColorRole[] = ['primary', 'success', 'warning', 'tertiary'];

/** Looks random, but gives the same number from 0 to 1 each time that a piece is drawn. */
const spread = (piece: number, what: number) => {
  const digits = Math.abs(Math.sin(piece * 12.9898 + what * 78.233) * 43_758.5453);
  return digits - Math.floor(digits);
};

/** Falls once from the top of the screen, where a resident has got something done. */
export function Confetti() {
  const prefersStillness = useReducedMotion();
  const fall = useSharedValue(0);
  useEffect(() => {
    fall.set(withTiming(1, { duration: FALL_MS, easing: Easing.out(Easing.quad) }));
  }, [fall]);
  if (prefersStillness) return null;
  return (
    <View aria-hidden pointerEvents="none" style={styles.sky}>
      {Array.from({ length: PIECES }, (_, piece) => (
        <Piece key={piece} piece={piece} fall={fall} />
      ))}
    </View>
  );
}

function Piece({ piece, fall }: { piece: number; fall: SharedValue<number> }) {
  const { theme } = useUnistyles();
  const [start, turns, sway] = [spread(piece, 1), spread(piece, 2), spread(piece, 3)];
  const motion = useAnimatedStyle(() => {
    const way = Math.min(Math.max(fall.get() * 1.6 - start * 0.6, 0), 1);
    return {
      top: `${way * 110 - 8}%`,
      opacity: 1 - way ** 4,
      transform: [
        { translateX: Math.sin(way * 6 + sway * 6) * 14 },
        { rotate: `${turns * 360 + way * 540}deg` },
        { scaleY: Math.cos(way * 12 + turns * 6) },
      ],
    };
  });
  const color = colors[piece % colors.length] ?? 'primary';
  return (
    <Animated.View
      style={[
        { position: 'absolute', width: 8, height: 12, borderRadius: 2 },
        { left: `${spread(piece, 4) * 96 + 2}%`, backgroundColor: theme.colors[color] },
        motion,
      ]}
    />
  );
}

const styles = StyleSheet.create({
  sky: { position: 'absolute', top: 0, left: 0, right: 0, height: 300, overflow: 'hidden' },
});
