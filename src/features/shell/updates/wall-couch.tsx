import Svg, { Circle, Path, Rect, type SvgProps } from 'react-native-svg';
import { useUnistyles } from 'react-native-unistyles';

/** The picture of the page that installs an update: a couch against a wall. */
export function WallCouch(props: SvgProps) {
  const { colors } = useUnistyles().theme;
  return (
    <Svg viewBox="0 0 103 112" {...props} aria-hidden>
      <Path
        d="M8 0h87a8 8 0 0 1 8 8v84H0V8a8 8 0 0 1 8-8Z"
        fill={colors.primaryContainer}
        opacity={0.5}
      />
      <Path d="M0 92h103v12a8 8 0 0 1-8 8H8a8 8 0 0 1-8-8Z" fill={colors.container} />
      <Rect x={30} y={14} width={35} height={26} rx={2} fill={colors.containerLowest} />
      <Circle cx={56} cy={22} r={3} fill={colors.warning} />
      <Path d="m33 37 9-11 7 8 4-4 9 7Z" fill={colors.success} />
      <Path d="M84 34h10l3 11H81ZM88 45h2v50h-2ZM84 95h10v2H84Z" fill={colors.secondary} />
      <Path d="M16 90h4v8h-4zM70 90h4v8h-4z" fill={colors.secondary} />
      <Rect x={16} y={56} width={58} height={26} rx={8} fill={colors.primary} />
      <Path d="M44.5 58h1v18h-1z" fill={colors.primaryFixedDim} />
      <Rect x={18} y={75} width={54} height={15} rx={3} fill={colors.primaryFixedDim} />
      <Rect x={10} y={67} width={13} height={25} rx={6} fill={colors.primary} />
      <Rect x={67} y={67} width={13} height={25} rx={6} fill={colors.primary} />
    </Svg>
  );
}
WallCouch.width = 103;
WallCouch.height = 112;
