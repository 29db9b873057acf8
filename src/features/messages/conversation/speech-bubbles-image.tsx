/*
 * Draws a decorative picture in a square of 140 units, tilted eight degrees to the left. The
 * caller's props come after the defaults and replace them, so another width and height scale the
 * whole drawing through its view box.
 */
import Svg, { Circle, G, Path, type SvgProps } from 'react-native-svg';

/**
 * Used for the lines of text and the three dots; the colours are fixed and don't follow the theme.
 */
const blue = '#009DFF';
const lightBlue = '#7ACAFF';
const outline = '#1E2430';

/** Two speech bubbles that rise towards the right. */
export const ChatArt = (props: SvgProps) => (
  <Svg width={140} height={140} viewBox="0 0 140 140" fill="none" {...props}>
    <G transform="rotate(-8 70 70)">
      <Path
        d="M50 20h64a12 12 0 0 1 12 12v26a12 12 0 0 1-12 12h-1l5 14-19-14H50a12 12 0 0 1-12-12V32a12 12 0 0 1 12-12Z"
        fill={lightBlue}
      />
      <Path d="M53 37h56M53 52h34" stroke={blue} strokeWidth={5} strokeLinecap="round" />
      <Path
        d="M26 62h62a12 12 0 0 1 12 12v24a12 12 0 0 1-12 12H45l-19 14 4-14h-4a12 12 0 0 1-12-12V74a12 12 0 0 1 12-12Z"
        fill="white"
        stroke={outline}
        strokeWidth={2.5}
        strokeLinejoin="round"
      />
      <Path d="M30 79h52M30 93h32" stroke={blue} strokeWidth={5} strokeLinecap="round" />
      <Circle cx={110} cy={106} r={3.5} fill={blue} />
      <Circle cx={120} cy={106} r={3.5} fill={blue} />
      <Circle cx={130} cy={106} r={3.5} fill={blue} />
    </G>
  </Svg>
);
