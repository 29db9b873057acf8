import type { FontFace } from './theme/typography';

/** The text faces by the family names that styles use. Single files: the packages hold dozens. */
export const fonts: Record<FontFace, number> = {
  HelveticaNowDisplay: require('@expo-google-fonts/inter-tight/400Regular/InterTight_400Regular.ttf'),
  // Headings are bold, and the type scale sets them tight: in the narrow family their words would run together.
  HelveticaNowDisplayBold: require('@expo-google-fonts/inter/700Bold/Inter_700Bold.ttf'),
  HelveticaNowDisplayIt: require('@expo-google-fonts/inter-tight/400Regular_Italic/InterTight_400Regular_Italic.ttf'),
  HelveticaNowDisplayMedium: require('@expo-google-fonts/inter-tight/500Medium/InterTight_500Medium.ttf'),
  HelveticaNowText: require('@expo-google-fonts/inter/400Regular/Inter_400Regular.ttf'),
  HelveticaNowTextBold: require('@expo-google-fonts/inter/700Bold/Inter_700Bold.ttf'),
  HelveticaNowTextIt: require('@expo-google-fonts/inter/400Regular_Italic/Inter_400Regular_Italic.ttf'),
  HelveticaNowTextMedium: require('@expo-google-fonts/inter/500Medium/Inter_500Medium.ttf'),
};
