import { Icon } from 'design-system';
import Svg, { Path, type SvgProps } from 'react-native-svg';
import { useUnistyles } from 'react-native-unistyles';
import { isUtilityType, utilityIcons } from './utility-kinds';

type DrawingProps = Omit<SvgProps, 'color'> & { color?: string };

function Drawing({ color, children, ...props }: DrawingProps) {
  const { onSurface } = useUnistyles().theme.colors;
  return (
    <Svg
      width={24}
      height={24}
      viewBox="0 0 24 24"
      fill={color ?? onSurface}
      aria-hidden
      {...props}
    >
      {children}
    </Svg>
  );
}

/** A pipe with a valve. */
export const SewerUtilityIcon = (props: DrawingProps) => (
  <Drawing {...props}>
    <Path d="M7 3h10v2h-4v3h2v2h4V8h3v10h-3v-2H5v2H2V8h3v2h4V8h2V5H7Zm-2 9v2h14v-2Z" />
  </Drawing>
);

/** A waste bin. */
export const TrashUtilityIcon = (props: DrawingProps) => (
  <Drawing {...props}>
    <Path d="M9 2h6v2h5v2H4V4h5ZM5.5 8h13l-1 14h-11Zm2.15 2 .72 10h7.26l.72-10ZM10 12h1.5v6H10Zm2.5 0H14v6h-1.5Z" />
  </Drawing>
);

export function UtilityIcon({ kind }: { kind: string }) {
  if (kind === 'Sewer') return <SewerUtilityIcon />;
  if (kind === 'Trash') return <TrashUtilityIcon />;
  return <Icon name={isUtilityType(kind) ? utilityIcons[kind] : 'home-outline'} />;
}
