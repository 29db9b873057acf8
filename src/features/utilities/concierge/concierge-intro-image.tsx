import { useId } from 'react';
import Svg, { Circle, ClipPath, Defs, G, Path, Rect, type SvgProps } from 'react-native-svg';

// The same in both themes.
const blue = '#009DFF';
const lightBlue = '#7ACAFF';
const ink = '#1E2430';
const white = '#FFFFFF';

/** A concierge with a headset beside a home: light, water and warmth are on their way. */
export function ConciergeIntroImage(props: SvgProps) {
  const clip = useId();
  return (
    <Svg viewBox="0 0 237 166" fill="none" aria-hidden {...props}>
      <Defs>
        <ClipPath id={clip}>
          <Rect width={236.49} height={165.78} />
        </ClipPath>
      </Defs>
      <G
        clipPath={`url(#${clip})`}
        stroke={ink}
        strokeWidth={2.5}
        strokeLinecap="round"
        strokeLinejoin="round"
      >
        {/* The home */}
        <Path d="M86 34V20h14v26" fill={white} />
        <Path d="M22 160V78l48-40 48 40v82Z" fill={white} />
        <Path d="m10 86 60-51 60 51-8 9-52-44-52 44Z" fill={blue} />
        <Path d="M56 160v-42a14 14 0 0 1 28 0v42Z" fill={lightBlue} />
        <Circle cx={77} cy={138} r={1.5} fill={ink} />
        <Rect x={32} y={102} width={15} height={20} rx={2} fill={lightBlue} />
        <Rect x={93} y={102} width={15} height={20} rx={2} fill={lightBlue} />

        {/* The concierge */}
        <Path d="M138 160c0-30 12-44 35-44s35 14 35 44Z" fill={blue} />
        <Path d="M163 108h20v10c0 6-4 10-10 10s-10-4-10-10Z" fill={white} />
        <Circle cx={173} cy={92} r={21} fill={white} />
        <Path d="M152 91c-2-17 7-27 21-27s23 10 21 27c-5-3-8-7-9-13-8 7-20 11-33 13Z" fill={ink} />
        <Path d="M149 90c0-17 10-29 24-29s24 12 24 29" stroke={blue} strokeWidth={4} />
        <Rect x={145} y={86} width={9} height={16} rx={4.5} fill={lightBlue} />
        <Rect x={192} y={86} width={9} height={16} rx={4.5} fill={lightBlue} />
        <Path d="M150 102c1 7 6 10 13 10" />
        <Path d="M167 102c4 3 8 3 12 0" />
        <Circle cx={166} cy={94} r={1} fill={ink} />
        <Circle cx={180} cy={94} r={1} fill={ink} />

        {/* What they see to */}
        <Circle cx={142} cy={26} r={17} fill={white} />
        <Path d="m144 15-9 13h7l-2 10 9-13h-7Z" fill={lightBlue} />
        <Circle cx={214} cy={40} r={15} fill={white} />
        <Path d="M214 30c5 6 7 9 7 12a7 7 0 0 1-14 0c0-3 2-6 7-12Z" fill={blue} />
        <Path d="M4 160h229" />
      </G>
    </Svg>
  );
}
