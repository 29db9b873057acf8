import Svg, { Path, type SvgProps } from 'react-native-svg';
import { useUnistyles } from 'react-native-unistyles';

/** The mark's two rooms, the one behind first. */
export const rooms = [
  {
    fill: '#039FFF',
    d: 'M12.5 9.5h6A5.5 5.5 0 0 1 24 15v3.5a5.5 5.5 0 0 1-5.5 5.5H15a5.5 5.5 0 0 1-5.5-5.5v-3h5a3 3 0 0 0 3-3v-3Z',
  },
  {
    fill: '#007BC7',
    d: 'M6.5 1H10a5.5 5.5 0 0 1 5.5 5.5V11a2.5 2.5 0 0 1-2.5 2.5H9A1.5 1.5 0 0 0 7.5 15v.5h-1A5.5 5.5 0 0 1 1 10V6.5A5.5 5.5 0 0 1 6.5 1Z',
  },
] as const;

/** Two rooms that lean on each other. */
export const HearthlaneLogoMark = (props: SvgProps) => (
  <Svg width={25} height={25} viewBox="0 0 25 25" fill="none" {...props}>
    {rooms.map((room) => (
      <Path key={room.fill} {...room} />
    ))}
  </Svg>
);

const letters = [
  'M0 2.5h1.900v4.400h4.700V2.5h1.900V13H6.600V8.600H1.900V13H0Z',
  'M13.5 5.100c2.200 0 3.700 1.600 3.700 4.100v.5h-5.700c.1 1.200.9 1.900 2.100 1.900.9 0 1.5-.4 1.800-1.100h1.700c-.4 1.600-1.700 2.600-3.5 2.600-2.300 0-3.900-1.600-3.900-4 0-2.300 1.600-4 3.800-4Zm-2 3.300h3.900c-.1-1.100-.8-1.800-1.900-1.800s-1.800.7-2 1.800Z',
  'M21.300 5.100c1.100 0 1.900.4 2.5 1.200v-1h1.700V13h-1.700v-1c-.6.800-1.400 1.200-2.5 1.200-2 0-3.5-1.700-3.5-4s1.5-4.100 3.5-4.100Zm.4 1.600c-1.200 0-2.100 1-2.100 2.5s.9 2.400 2.100 2.400 2.100-1 2.100-2.400-.9-2.5-2.100-2.5Z',
  'M27.300 5.300H29v1.200c.4-.9 1.200-1.300 2.300-1.300v1.700c-1.600 0-2.300.8-2.300 2.400V13h-1.700Z',
  'M33.300 3h1.700v2.300h1.700v1.5H35v3.700c0 .8.300 1.100 1 1.100h.7V13h-1.100c-1.600 0-2.300-.8-2.300-2.400V6.800h-1.100V5.300h1.100Z',
  'M38.200 2h1.700v4.300c.5-.8 1.300-1.200 2.300-1.200 1.700 0 2.700 1.100 2.700 3V13h-1.700V8.5c0-1.200-.5-1.800-1.5-1.800-1.100 0-1.800.8-1.800 2.100V13h-1.700Z',
  'M46.900 2h1.700v11h-1.700Z',
  'M53.700 5.100c1.100 0 1.900.4 2.5 1.200v-1h1.700V13h-1.700v-1c-.6.800-1.400 1.200-2.5 1.200-2 0-3.5-1.700-3.5-4s1.5-4.100 3.5-4.100Zm.4 1.600c-1.200 0-2.100 1-2.100 2.5s.9 2.400 2.100 2.400 2.100-1 2.100-2.400-.9-2.5-2.100-2.5Z',
  'M59.700 5.300h1.700v1c.5-.8 1.300-1.200 2.300-1.200 1.700 0 2.700 1.100 2.700 3V13h-1.700V8.5c0-1.200-.5-1.800-1.5-1.800-1.100 0-1.800.8-1.800 2.100V13h-1.700Z',
  'M71.600 5.100c2.200 0 3.700 1.600 3.700 4.100v.5h-5.700c.1 1.200.9 1.900 2.100 1.900.9 0 1.5-.4 1.800-1.100h1.700c-.4 1.600-1.700 2.600-3.5 2.600-2.300 0-3.900-1.600-3.900-4 0-2.300 1.600-4 3.800-4Zm-2 3.300h3.900c-.1-1.100-.8-1.800-1.900-1.800s-1.800.7-2 1.800Z',
];

const Logotype = (props: SvgProps) => (
  <Svg width={78} height={16} viewBox="0 0 78 16" {...props}>
    {letters.map((letter) => (
      <Path key={letter} d={letter} />
    ))}
  </Svg>
);

export const HearthlaneLogoTextLight = (props: SvgProps) => <Logotype fill="#007BC7" {...props} />;
export const HearthlaneLogoTextDark = (props: SvgProps) => <Logotype fill="#039FFF" {...props} />;

export function HearthlaneLogoText(props: SvgProps) {
  const { rt } = useUnistyles();
  return rt.themeName === 'dark' ? (
    <HearthlaneLogoTextDark {...props} />
  ) : (
    <HearthlaneLogoTextLight {...props} />
  );
}
