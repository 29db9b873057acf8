import { PixelRatio } from 'react-native';

/** How much larger text is drawn now, by the system's text size and the cap given. */
export const getFontScaling = (maxFontSizeMultiplier?: number | null) =>
  Math.min(PixelRatio.getFontScale(), maxFontSizeMultiplier || Infinity);
