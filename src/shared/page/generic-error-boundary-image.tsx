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
import { ResizeableSvg } from './resizeable-svg';

const width = 711;
const height = 589;

/** A house at night whose lantern came unplugged: nothing is lost, it only has to be plugged in. */
function Drawing(props: SvgProps) {
  const clip = useId();
  const { theme, rt } = useUnistyles();
  const { colors } = theme;
  // The house is pale in both themes, and it is night in both.
  const pale = rt.themeName === 'dark' ? colors.secondaryFixed : colors.containerLowest;
  const night = colors.primaryFixedDim;
  const cable = { stroke: colors.secondary, strokeWidth: 5, strokeLinecap: 'round' } as const;
  return (
    <Svg {...props} aria-hidden>
      <Defs>
        <ClipPath id={clip}>
          <Rect width={width} height={height} />
        </ClipPath>
      </Defs>
      <G clipPath={`url(#${clip})`}>
        {/* The night */}
        <G fill={colors.primaryContainer}>
          <Path
            opacity={0.5}
            d="M84 486C44 392 58 262 132 176 204 92 330 44 442 62c116 18 190 106 204 214 10 76-2 150-34 210Z"
          />
          <Path
            opacity={0.6}
            d="M68 486c14-62 66-96 126-88 40 6 62 30 104 26 66-6 92-62 176-60 84 2 144 58 160 122Z"
          />
        </G>
        <Path fill={pale} d="M530 116a34 34 0 1 0 34 46 30 30 0 0 1-34-46Z" />
        <G fill={pale}>
          <Circle cx={196} cy={190} r={4} />
          <Circle cx={252} cy={124} r={3} />
          <Circle cx={438} cy={104} r={4} />
          <Circle cx={606} cy={236} r={3} />
        </G>
        <Ellipse cx={356} cy={490} rx={308} ry={18} fill={colors.container} />

        {/* Trees */}
        <G fill={colors.success}>
          <Path
            opacity={0.85}
            d="M142 296c40 36 56 78 42 112-12 28-72 28-84 0-14-34 2-76 42-112Z"
          />
          <Circle cx={194} cy={444} r={30} opacity={0.6} />
        </G>
        <Path
          d="M142 364v124M142 412l16-18M194 444v44"
          stroke={night}
          strokeWidth={5}
          strokeLinecap="round"
        />

        {/* The house */}
        <Path fill={night} d="M416 158h38v84h-38z" />
        <Rect x={409} y={150} width={52} height={16} rx={5} fill={colors.primary} />
        <Path fill={pale} d="M232 488V262l116-102 116 102v226Z" />
        <Path
          d="M204 288 348 162l144 126"
          stroke={colors.primary}
          strokeWidth={28}
          strokeLinecap="round"
          strokeLinejoin="round"
          fill="none"
        />
        <Circle cx={348} cy={250} r={18} fill={night} />
        <Rect x={262} y={322} width={78} height={78} rx={8} fill={night} />
        <Path d="M301 322v78M262 361h78" stroke={pale} strokeWidth={5} />
        <Rect x={254} y={400} width={94} height={12} rx={6} fill={colors.secondary} />
        <Path d="M378 488V362a32 32 0 0 1 64 0v126Z" fill={colors.primary} />
        <Circle cx={428} cy={424} r={5} fill={pale} />
        <Rect x={366} y={482} width={88} height={12} rx={6} fill={colors.secondary} />

        {/* The lantern, dark, and its cable */}
        <Path d="M566 352h8v130h-8z" fill={colors.secondary} />
        <Rect x={546} y={478} width={48} height={14} rx={7} fill={colors.secondary} />
        <Path d="M548 296h44l-8 56h-28Z" fill={colors.warningContainer} />
        <G fill={colors.secondary}>
          <Path d="M570 268c18 0 30 12 32 28h-64c2-16 14-28 32-28Z" />
          <Rect x={552} y={350} width={36} height={8} rx={4} />
        </G>
        <G fill="none" {...cable}>
          <Path d="M560 490c-10 44-52 50-84 42-22-6-30-2-40 0" />
          <Path d="M240 488c-8 32 16 54 50 48 30-6 50-6 70-4" />
        </G>
        <G fill={colors.secondary}>
          <Path d="M438 516v32h-12a16 16 0 0 1 0-32Z" />
          <Path d="M394 522h18v6h-18zM394 536h18v6h-18z" />
          <Rect x={356} y={516} width={26} height={32} rx={7} />
        </G>
      </G>
    </Svg>
  );
}

export const GenericErrorBoundaryImage = () => (
  <ResizeableSvg Svg={Drawing} originalWidth={width} originalHeight={height} />
);
