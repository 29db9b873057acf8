import { useEffect, useId, useState, type ReactNode } from 'react';
import { View } from 'react-native';
import Animated, {
  Easing,
  useAnimatedStyle,
  useReducedMotion,
  useSharedValue,
  withDelay,
  withSequence,
  withTiming,
} from 'react-native-reanimated';
import Svg, { Defs, Path, RadialGradient, Stop } from 'react-native-svg';
import { StyleSheet } from 'react-native-unistyles';
import { getFontScaling } from '../theme/get-font-scaling';
import { repeatFromLast } from './repeat-from-last';

type AIAvatarProps = {
  /** Twinkles. */
  loading?: boolean;
  maxFontSizeMultiplier?: number;
};

/** The mark of the AI concierge, as high as a line of small text. */
export function AIAvatar({ loading = false, maxFontSizeMultiplier }: AIAvatarProps) {
  const prefersStillness = useReducedMotion();
  const isStill = !loading || prefersStillness;
  const [wasStill, setWasStill] = useState(isStill);
  if (isStill && !wasStill) setWasStill(true);

  const side = 16 * getFontScaling(maxFontSizeMultiplier);
  return (
    <View aria-hidden style={{ width: side, height: side }}>
      {isStill ? (
        <Stars paths={STARS} />
      ) : (
        STARS.map((star, index) => (
          <Twinkle key={star} delay={index * 332.5} startOpacity={wasStill ? 1 : 0}>
            <Stars paths={[star]} />
          </Twinkle>
        ))
      )}
    </View>
  );
}

type TwinkleProps = { delay: number; startOpacity: number; children: ReactNode };

function Twinkle({ delay, startOpacity, children }: TwinkleProps) {
  const opacity = useSharedValue(startOpacity);
  useEffect(() => {
    opacity.set(repeatFromLast(withTwinkle, delay));
  }, [delay, opacity]);
  const animatedStyle = useAnimatedStyle(() => ({ opacity: opacity.get() }));
  return <Animated.View style={[styles.layer, animatedStyle]}>{children}</Animated.View>;
}

const withTwinkle = () => {
  const fade = { duration: 687.5, easing: Easing.inOut(Easing.quad) };
  return withSequence(withDelay(875, withTiming(1, fade)), withDelay(250, withTiming(0, fade)));
};

/** A star with four points, its sides drawn in towards the middle. */
const star = (x: number, y: number, radius: number) => {
  const waist = radius * 0.2;
  return [
    `M${x} ${y - radius}`,
    `Q${x + waist} ${y - waist} ${x + radius} ${y}`,
    `Q${x + waist} ${y + waist} ${x} ${y + radius}`,
    `Q${x - waist} ${y + waist} ${x - radius} ${y}`,
    `Q${x - waist} ${y - waist} ${x} ${y - radius}Z`,
  ].join('');
};

const STARS = [star(13, 3, 3), star(6, 8, 6), star(13, 13, 3)];

function Stars({ paths }: { paths: string[] }) {
  // Two pictures on one page may not share the id of a gradient.
  const gradientId = useId();
  return (
    <Svg width="100%" height="100%" viewBox="0 0 16 16">
      <Defs>
        <RadialGradient
          id={gradientId}
          cx={0}
          cy={0}
          r={1}
          gradientUnits="userSpaceOnUse"
          gradientTransform="matrix(-13.1429 -9.52381 88.204 -23.9879 16 12.1905)"
        >
          <Stop offset={0} stopColor="#35B2FF" />
          <Stop offset={0.445} stopColor="#2487D0" />
          <Stop offset={1} stopColor="#084283" />
        </RadialGradient>
      </Defs>
      {paths.map((path) => (
        <Path key={path} d={path} fill={`url(#${gradientId})`} />
      ))}
    </Svg>
  );
}

const styles = StyleSheet.create({ layer: { position: 'absolute', inset: 0 } });
