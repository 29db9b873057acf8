import { Text, type StyleProp, type TextStyle } from 'react-native';
import { getFontScaling } from '../theme/get-font-scaling';
import { fieldTextStyles } from './field-frame';
import type { FieldVariant } from './field-geometry';

type FieldValueProps = {
  text: string;
  variant: FieldVariant;
  hasIcon?: boolean;
  maxFontSizeMultiplier?: number;
  style?: StyleProp<TextStyle>;
};

/** What stands in a field that is pressed, not typed into. */
export const FieldValue = ({
  text,
  variant,
  hasIcon = false,
  maxFontSizeMultiplier,
  style,
}: FieldValueProps) => (
  <Text
    numberOfLines={1}
    maxFontSizeMultiplier={maxFontSizeMultiplier}
    style={[fieldTextStyles.text(variant, hasIcon, getFontScaling(maxFontSizeMultiplier)), style]}
  >
    {text || zeroWidth}
  </Text>
);

// Keeps the height of a line while there is no text.
const zeroWidth = '\u200B';
