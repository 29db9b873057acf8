import Svg, { Circle, Ellipse, G, Path, type SvgProps } from 'react-native-svg';

const navy = '#12304F';
const white = '#FFFFFF';
const paleBlue = '#E3F2FB';
const lightBlue = '#BFE0F4';
const blue = '#6DB9E8';
const gold = '#F5B83D';

/** The door of the new home, with the first boxes beside it. */
export const WelcomeImage = (props: SvgProps) => (
  <Svg viewBox="0 0 628 668" fill="none" aria-hidden {...props}>
    <Circle cx={314} cy={314} r={306} fill={paleBlue} />
    <Path
      d="M40 450c36-30 96-34 148-20 60 16 104 6 160-4 84-16 176-8 238 30-44 98-150 164-272 164S82 552 40 450Z"
      fill={lightBlue}
    />
    <G stroke={navy} strokeWidth={8} strokeLinecap="round" strokeLinejoin="round">
      {/* The door */}
      <Path d="M196 560V214a118 118 0 0 1 236 0v346Z" fill={white} />
      <Path d="M222 560V216a92 92 0 0 1 184 0v344Z" fill={blue} />
      <Path d="M246 222a68 68 0 0 1 136 0v10H246Z" fill={paleBlue} />
      <Path d="M314 154v78M268 174l20 58M360 174l-20 58" />
      <Path d="M250 270h128v96H250ZM250 394h128v132H250Z" />
      <Circle cx={384} cy={382} r={12} fill={gold} />
      {/* The steps */}
      <Path d="M166 560h296v30H166Z" fill={white} />
      <Path d="M130 590h368v34H130Z" fill={white} />
      {/* A lamp */}
      <Path d="M482 238v-24h26" />
      <Path d="M466 238h32l10 52h-52Z" fill={gold} />
      {/* The boxes */}
      <Path d="M52 472h128v118H52Z" fill={white} />
      <Path d="M100 472h32v40l-16-10-16 10Z" fill={gold} />
      <Path d="M72 394h88v78H72Z" fill={lightBlue} />
      <Path d="M106 394h20v26h-20Z" fill={white} />
      {/* A plant */}
      <Path d="M516 500c-10-54 4-92 30-118 20 36 16 84-10 118Z" fill={blue} />
      <Path d="M512 506c-40-10-58-36-60-72 40 4 62 32 66 70Z" fill={white} />
      <Path d="M538 506c34-6 54-28 58-60-36 2-56 24-62 58Z" fill={white} />
      <Path d="M476 506h100l-14 84h-72Z" fill={gold} />
    </G>
    <Ellipse cx={314} cy={640} rx={210} ry={12} fill={navy} opacity={0.12} />
  </Svg>
);
