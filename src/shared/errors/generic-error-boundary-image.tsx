import { useId } from 'react';
import Svg, {
  Circle,
  ClipPath,
  Defs,
  Ellipse,
  G,
  Path,
  Rect,
  type SvgProps,
} from 'react-native-svg';
import { useUnistyles } from 'react-native-unistyles';
import { ResizeableSvg } from '@/shared/page/resizeable-svg';

const width = 711;
const height = 589;

/** A house at night whose lamp has come unplugged: nothing is lost, somebody only has to plug it in. */
function Drawing(props: SvgProps) {
  const clip = useId();
  const { colors } = useUnistyles().theme;
  return (
    <Svg {...props} aria-hidden>
      <Defs>
        <ClipPath id={clip}>
          <Rect width={width} height={height} />
        </ClipPath>
      </Defs>
      <G clipPath={`url(#${clip})`}>
        <Path
          fill={colors.primaryContainer}
          opacity={0.55}
          d="M96 318C70 190 168 78 318 66c104-8 154 30 232 56 92 30 128 116 98 212-32 104-124 138-260 140-152 2-268-26-292-156Z"
        />
        <Circle cx={546} cy={142} r={34} fill={colors.containerLowest} />
        <Circle cx={560} cy={132} r={30} fill={colors.primaryContainer} />
        <Ellipse cx={356} cy={486} rx={286} ry={20} fill={colors.container} />
        {/* The house */}
        <Rect x={216} y={250} width={260} height={236} rx={10} fill={colors.containerLowest} />
        <Path
          d="M186 262 346 132l160 130a16 16 0 0 1-20 24L346 174 206 286a16 16 0 0 1-20-24Z"
          fill={colors.primary}
        />
        <Rect x={416} y={156} width={34} height={64} rx={4} fill={colors.onPrimaryContainer} />
        <Path d="M408 152h50v14h-50z" fill={colors.primary} />
        {/* The window, dark */}
        <Rect x={246} y={304} width={86} height={86} rx={8} fill={colors.onPrimaryContainer} />
        <Path d="M286 304h6v86h-6zM246 344h86v6h-86z" fill={colors.containerLowest} />
        {/* The door */}
        <Path d="M372 486V344a34 34 0 0 1 68 0v142Z" fill={colors.secondaryContainer} />
        <Circle cx={426} cy={414} r={5} fill={colors.primary} />
        {/* The lamp beside the house and its cable, pulled out */}
        <Path d="M548 300h64l18 58H530Z" fill={colors.warningContainer} />
        <Rect x={576} y={358} width={8} height={112} fill={colors.secondary} />
        <Path d="M552 470h56a8 8 0 0 1 8 8v8h-72v-8a8 8 0 0 1 8-8Z" fill={colors.secondary} />
        <Path
          d="M552 482c-34 2-30 44-66 44-28 0-34-18-58-18"
          stroke={colors.secondary}
          strokeWidth={6}
          strokeLinecap="round"
          fill="none"
        />
        <Path d="M428 494v28h-16a14 14 0 0 1 0-28Z" fill={colors.secondary} />
        <Path d="M386 501h14v5h-14zM386 511h14v5h-14z" fill={colors.secondary} />
        <Path
          d="M352 508c-26 0-40 26-80 26-46 0-60-24-112-24"
          stroke={colors.secondary}
          strokeWidth={6}
          strokeLinecap="round"
          fill="none"
        />
        <Rect x={338} y={494} width={26} height={28} rx={6} fill={colors.secondary} />
        {/* Trees */}
        <Path d="M136 486v-70" stroke={colors.secondary} strokeWidth={8} />
        <Path
          d="M136 326c34 30 46 62 34 88-10 22-58 22-68 0-12-26 0-58 34-88Z"
          fill={colors.success}
          opacity={0.75}
        />
        <Path d="M182 486v-40" stroke={colors.secondary} strokeWidth={6} />
        <Circle cx={182} cy={432} r={24} fill={colors.success} opacity={0.55} />
      </G>
    </Svg>
  );
}

export const GenericErrorBoundaryImage = () => (
  <ResizeableSvg Svg={Drawing} originalWidth={width} originalHeight={height} />
);
