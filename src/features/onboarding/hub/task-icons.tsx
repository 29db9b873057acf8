import Svg, { Circle, Path, Rect, type SvgProps } from 'react-native-svg';

// The tasks' illustrations look the same in both themes.
const ink = '#131517';
const white = '#FFFFFF';
const blue = '#007BC7';
const lightBlue = '#CDE7F7';

type DrawingProps = SvgProps & { outline: number };

const Drawing = ({ outline, ...props }: DrawingProps) => (
  <Svg
    fill="none"
    stroke={ink}
    strokeWidth={outline}
    strokeLinecap="round"
    strokeLinejoin="round"
    aria-hidden
    {...props}
  />
);

/** A lease and the pen that signs it. */
export const SignLeaseIcon = (props: SvgProps) => (
  <Drawing outline={6} viewBox="0 0 142 133" {...props}>
    <Rect x={12} y={6} width={88} height={121} rx={9} fill={white} />
    <Path d="M30 32h52M30 50h52M30 68h28" />
    <Path d="M28 106c7-16 13-16 13-5s6 8 11-2" stroke={blue} />
    <Path d="m114 34 19 14-44 60-23 11 4-25Z" fill={blue} />
    <Path d="m102 50 19 14" />
  </Drawing>
);

/** Papers to read and sign. */
export const DocumentsIcon = (props: SvgProps) => (
  <Drawing outline={2} viewBox="0 0 48 47" width={48} height={47} {...props}>
    <Path d="M16 4h18l8 8v23a2 2 0 0 1-2 2H16a2 2 0 0 1-2-2V6c0-1.1.9-2 2-2Z" fill={white} />
    <Path d="M8 11h18l8 8v23a2 2 0 0 1-2 2H8a2 2 0 0 1-2-2V13c0-1.1.9-2 2-2Z" fill={white} />
    <Path d="M26 11v8h8Z" fill={blue} />
    <Path d="M12 26h15M12 31.5h15M12 37h8" />
  </Drawing>
);

/** A parcel with a ribbon. */
export const RbpIcon = (props: SvgProps) => (
  <Drawing outline={2} viewBox="0 0 46 44" width={46} height={44} {...props}>
    <Rect x={6} y={19} width={34} height={22} rx={2} fill={white} />
    <Rect x={3} y={12} width={40} height={9} rx={2} fill={lightBlue} />
    <Path d="M19.5 12h7v29h-7Z" fill={blue} />
    <Path
      d="M23 12c-3-10-13-11-12.5-5 .3 4 7 5 12.5 5ZM23 12c3-10 13-11 12.5-5-.3 4-7 5-12.5 5Z"
      fill={lightBlue}
    />
  </Drawing>
);

/** A box with a slot, and a coin for it. */
export const SecurityDepositIcon = (props: SvgProps) => (
  <Drawing outline={6} viewBox="0 0 138 141" {...props}>
    <Path d="M10 66 52 50h76l-30 16Z" fill={white} />
    <Rect x={10} y={66} width={88} height={68} rx={3} fill={white} />
    <Path d="M98 66l30-16v62l-30 22Z" fill={blue} />
    <Circle cx={69} cy={28} r={21} fill={white} />
    <Path d="M69 18v20" stroke={blue} />
    <Path d="M34 92h40" />
  </Drawing>
);

/** A shield. */
export const RentersInsuranceIcon = (props: SvgProps) => (
  <Drawing outline={6} viewBox="0 0 128 132" {...props}>
    <Path
      d="M64 5c15 11 32 17 52 17v44c0 30-22 50-52 61C34 116 12 96 12 66V22c20 0 37-6 52-17Z"
      fill={white}
    />
    <Path
      d="M64 26c10 7 21 11 34 12v29c0 19-14 32-34 40-20-8-34-21-34-40V38c13-1 24-5 34-12Z"
      fill={blue}
    />
    <Path d="m49 66 11 11 20-22" stroke={white} strokeWidth={8} />
  </Drawing>
);

/** A bill with a bolt. */
export const UtilitiesIcon = (props: SvgProps) => (
  <Drawing outline={6} viewBox="0 0 137 132" {...props}>
    <Rect x={6} y={14} width={125} height={104} rx={12} fill={white} />
    <Path d="M76 26 38 74h26l-6 34 40-50H71Z" fill={blue} />
    <Path d="M6 38h24M107 38h24" />
  </Drawing>
);
