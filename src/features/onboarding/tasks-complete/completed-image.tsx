/*
 * Draws a fixed picture in a square of 627 by 627 units, which scales to the size the caller
 * gives. Later shapes cover earlier ones, so the order matters: sky and ground first, then the
 * trees, the house and the path. The caller's props come last and win over the defaults. At 350 by
 * 339 the smaller side decides, so the square is drawn 339 wide and centred, without being
 * stretched.
 */
import Svg, { Circle, G, Path, Rect, type SvgProps } from 'react-native-svg';

/**
 * Fixed colours, which don't follow the app's theme. This one outlines everything inside the
 * group, as its shapes inherit the stroke; the shapes before the group have no outline.
 */
const navy = '#12304F';
const white = '#FFFFFF';
const paleBlue = '#E3F2FB';
const lightBlue = '#BFE0F4';
const blue = '#6DB9E8';
/**
 * The lights: the disc in the sky, the round window under the roof and the two square ones.
 */
const gold = '#F5B83D';

/** The new home in the evening, with its lights on. */
export const CompletedImage = (props: SvgProps) => (
  <Svg viewBox="0 0 627 627" fill="none" aria-hidden {...props}>
    <Circle cx={313} cy={313} r={306} fill={paleBlue} />
    <Circle cx={470} cy={150} r={44} fill={gold} />
    <Path
      d="M30 430c70-44 150-40 220-18 110 34 230 22 348-6-38 122-150 213-285 213C182 619 72 540 30 430Z"
      fill={lightBlue}
    />
    <G stroke={navy} strokeWidth={8} strokeLinecap="round" strokeLinejoin="round">
      {/* The trees */}
      <Path d="M94 500v-92M532 500v-76" />
      <Path d="M94 262c40 44 54 84 46 120-8 30-84 30-92 0-8-36 6-76 46-120Z" fill={blue} />
      <Path d="M532 306c34 36 46 70 40 100-8 26-72 26-80 0-6-30 6-64 40-100Z" fill={blue} />
      {/* The house */}
      <Path d="M392 190v-62h44v104" fill={white} />
      <Path d="M166 274h296v232H166Z" fill={white} />
      <Path d="M132 288 314 130l182 158Z" fill={blue} />
      <Circle cx={314} cy={232} r={24} fill={gold} />
      <Rect x={196} y={330} width={72} height={72} rx={4} fill={gold} />
      <Path d="M232 330v72M196 366h72" />
      <Rect x={360} y={330} width={72} height={72} rx={4} fill={gold} />
      <Path d="M396 330v72M360 366h72" />
      <Path d="M280 506V382a34 34 0 0 1 68 0v124Z" fill={lightBlue} />
      <Circle cx={332} cy={446} r={4} fill={navy} />
      {/* The path */}
      <Path d="M64 506h500" />
      <Path d="m280 506-34 76h136l-34-76Z" fill={white} />
    </G>
  </Svg>
);
