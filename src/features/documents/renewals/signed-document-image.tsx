import Svg, { Circle, Path, Rect } from 'react-native-svg';
import { useUnistyles } from 'react-native-unistyles';

/** A page with a signature on it, and the pen beside that. */
export function SignedDocumentImage() {
  const { colors } = useUnistyles().theme;
  return (
    <Svg width={120} height={111} viewBox="0 0 120 111" fill="none" aria-hidden>
      <Circle cx={60} cy={56} r={54} fill={colors.primaryContainer} />
      <Rect x={30} y={14} width={60} height={80} rx={7} fill="#ffffff" />
      <Path
        d="M40 29h26M40 39h40M40 49h40M40 59h30"
        stroke="#c2d3e0"
        strokeWidth={4}
        strokeLinecap="round"
      />
      <Path
        d="M40 82c4-11 9-12 8-5s5 5 8-1 5 6 11 2"
        stroke="#007bc7"
        strokeWidth={3}
        strokeLinecap="round"
        strokeLinejoin="round"
      />
      <Path d="m70 79 3-11 22-22 8 8-22 22Z" fill="#039fff" />
      <Path d="m70 79 3-11 8 8Z" fill="#14274d" />
      <Path d="m95 46 3-3a4 4 0 0 1 5.600 0l2.400 2.400a4 4 0 0 1 0 5.600l-3 3Z" fill="#14274d" />
    </Svg>
  );
}
