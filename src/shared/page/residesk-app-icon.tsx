import { useId } from 'react';
import Svg, { Circle, ClipPath, Defs, G, Path, Rect, type SvgProps } from 'react-native-svg';
import { useUnistyles } from 'react-native-unistyles';

const width = 41;
const height = 40;

/** The app's mark: a door that stands open, with the light on inside. */
export function ResideskAppIcon({
  borderRadius = 4,
  ...drawing
}: SvgProps & { borderRadius?: number }) {
  const clip = useId();
  const { colors } = useUnistyles().theme;
  return (
    <Svg width={width} height={height} viewBox={`0 0 ${width} ${height}`} {...drawing}>
      <Defs>
        <ClipPath id={clip}>
          <Rect width={width} height={height} rx={borderRadius} />
        </ClipPath>
      </Defs>
      <G clipPath={`url(#${clip})`}>
        <Rect width={width} height={height} fill={colors.primaryFixed} />
        {/* The light falls out over the step. */}
        <Path d="M13 31h15l6 9H7Z" fill={colors.onPrimaryFixed} opacity={0.18} />
        <Path d="M13 31V15.5a7.5 7.5 0 0 1 15 0V31Z" fill={colors.onPrimaryFixed} />
        <Path d="M13 31V15.5A7.5 7.5 0 0 1 20 8v25.5Z" fill={colors.primaryFixedDim} />
        <Circle cx={17.9} cy={21.5} r={0.9} fill={colors.onPrimaryFixed} />
      </G>
    </Svg>
  );
}
ResideskAppIcon.width = width;
ResideskAppIcon.height = height;
