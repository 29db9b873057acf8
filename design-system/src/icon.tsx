import { Text, type StyleProp, type TextStyle } from 'react-native';
import { StyleSheet } from 'react-native-unistyles';
import { iconFace, useIconFont } from './fonts';
import { glyphs } from './icon-glyphs';
import type { ColorRole } from './theme/colors';

/** The name of a glyph, as every `icon` prop takes it. */
export type IconName = keyof typeof glyphs;

export type IconProps = {
  name: IconName;
  size?: number;
  color?: ColorRole | (string & {});
  style?: StyleProp<TextStyle>;
  testID?: string;
};

/** A drawn glyph. It says nothing to a screen reader: its control has the name. */
export const Icon = ({ name, size = 24, color = 'onSurface', style, testID }: IconProps) => {
  const isReady = useIconFont();
  return (
    <Text
      aria-hidden
      allowFontScaling={false}
      selectable={false}
      style={[styles.glyph(size, color), style]}
      testID={testID}
    >
      {isReady ? String.fromCodePoint(glyphs[name]) : ''}
    </Text>
  );
};

const styles = StyleSheet.create((theme) => ({
  glyph: (size: number, color: string) => ({
    color: theme.colors[color as ColorRole] ?? color,
    fontFamily: iconFace,
    fontSize: size,
    height: size,
    lineHeight: size,
    textAlign: 'center',
    width: size,
  }),
}));
