import { StyleSheet } from 'react-native';
import Svg, { Defs, LinearGradient, Rect, Stop } from 'react-native-svg';
import { useUnistyles } from 'react-native-unistyles';

/** A breath of the app's colour behind the top of a page. */
export function GradientBackground() {
  const { colors } = useUnistyles().theme;
  return (
    <Svg width="100%" height="100%" style={StyleSheet.absoluteFill} aria-hidden>
      <Defs>
        <LinearGradient id="home" x1="0" y1="0" x2="0" y2="1">
          <Stop offset="0" stopColor={colors.primaryContainer} stopOpacity={0.5} />
          <Stop offset="0.2" stopColor={colors.surface} />
        </LinearGradient>
      </Defs>
      <Rect width="100%" height="100%" fill={colors.surface} />
      <Rect width="100%" height="100%" fill="url(#home)" />
    </Svg>
  );
}
