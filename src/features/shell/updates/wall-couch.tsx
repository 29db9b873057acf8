import Svg, { Circle, Path, Rect, type SvgProps } from 'react-native-svg';
import { useUnistyles } from 'react-native-unistyles';

/** A couch against a wall with a picture: the room is ready in a moment. */
export function WallCouch(props: SvgProps) {
  const { colors } = useUnistyles().theme;
  return (
    <Svg viewBox="0 0 103 112" {...props} aria-hidden>
      <Rect width={103} height={92} rx={8} fill={colors.primaryContainer} opacity={0.5} />
      <Path d="M0 92h103v3a8 8 0 0 1-8 8H8a8 8 0 0 1-8-8Z" fill={colors.container} />
      <Rect x={34} y={14} width={35} height={26} rx={2} fill={colors.containerLowest} />
      <Circle cx={60} cy={22} r={3} fill={colors.warning} />
      <Path d="m37 37 9-11 7 8 4-4 9 7Z" fill={colors.success} />
      <Path d="M84 30h10l3 10H81ZM88 40h2v48h-2ZM84 88h10v3H84Z" fill={colors.secondary} />
      <Rect x={18} y={54} width={58} height={26} rx={8} fill={colors.primary} />
      <Path d="M47 56h1v20h-1z" fill={colors.onPrimaryContainer} opacity={0.4} />
      <Rect x={20} y={72} width={54} height={14} rx={4} fill={colors.primaryFixedDim} />
      <Rect x={12} y={64} width={13} height={24} rx={6} fill={colors.primary} />
      <Rect x={69} y={64} width={13} height={24} rx={6} fill={colors.primary} />
      <Path d="M18 88h4v6h-4zM72 88h4v6h-4z" fill={colors.onPrimaryContainer} />
    </Svg>
  );
}
WallCouch.width = 103;
WallCouch.height = 112;
