import type { StyleProp, ViewStyle } from 'react-native';
import Svg, { Circle, Ellipse, G, Path, Rect } from 'react-native-svg';

const navy = '#14274d';
const bright = '#3d7bf0';
const light = '#c9dcfb';

const outline = {
  stroke: navy,
  strokeWidth: 7,
  strokeLinejoin: 'round',
  strokeLinecap: 'round',
} as const;

/** A toolbox that stands open, with its lower tray pulled out. Its colours suit both themes. */
export const FirstTimeMessageImage = ({ style }: { style?: StyleProp<ViewStyle> }) => (
  <Svg width={350} height={300} viewBox="0 0 533 550" style={style} aria-hidden>
    <Ellipse cx={266} cy={512} rx={236} ry={20} fill={bright} opacity={0.16} />

    {/* The lid, thrown back */}
    <G {...outline}>
      <Path fill={light} d="M96 214 124 72q4-18 22-18h242q18 0 22 18l28 142Z" />
      <Path fill="#ffffff" d="m128 196 20-104h238l20 104Z" />
      <Path fill={bright} d="M214 54V38q0-18 18-18h70q18 0 18 18v16h-20V40h-66v14Z" />
    </G>

    {/* What stands in it */}
    <G {...outline}>
      <Path
        fill="#ffffff"
        d="M150 262V150q-26-12-26-38 0-20 16-32v32l16 10 16-10V80q16 12 16 32 0 26-26 38v112Z"
      />
      <Path fill="#ffffff" d="M262 262v-92h14v92Z" />
      <Path fill={bright} d="M254 170v-52q0-14 15-14t15 14v52Z" />
      <Path fill={light} d="M344 262V148h18v114Z" />
      <Path fill={navy} d="M318 148v-28q0-6 6-6h50q22 0 26 26-14-8-26-4v12Z" />
    </G>

    {/* The box */}
    <G {...outline}>
      <Rect x={70} y={236} width={392} height={118} rx={14} fill={bright} />
      <Path fill={light} d="M70 268v-18q0-14 14-14h364q14 0 14 14v18Z" />
      <Rect x={236} y={254} width={60} height={44} rx={8} fill="#ffffff" />
      <Path fill="none" d="M266 270v12" />
      <Path fill="#ffffff" d="M82 354h368v132q0 14-14 14H96q-14 0-14-14Z" />
    </G>

    {/* The tray, pulled towards the reader */}
    <G {...outline}>
      <Path fill={light} d="m82 384-28 30h424l-28-30Z" />
      <Path fill="#ffffff" d="M120 414v-14h40v14M196 414l14-18 14 18" />
      <Circle cx={300} cy={404} r={9} fill={bright} />
      <Circle cx={336} cy={404} r={9} fill="#ffffff" />
      <Path fill="none" d="M378 404h42" />
      <Rect x={46} y={414} width={440} height={84} rx={12} fill={bright} />
      <Rect x={216} y={440} width={100} height={26} rx={13} fill="#ffffff" />
    </G>
  </Svg>
);
