import { View } from 'react-native';
import { useUnistyles } from 'react-native-unistyles';
import { replaceAlpha } from 'design-system';

/** How strong the colour is at the top of the page, and after each further 5 % of its height. */
const strengths = [0.5, 0.47, 0.375, 0.22, 0];

/** A breath of the app's colour behind the top of a page. */
export function GradientBackground() {
  const { primaryContainer, surface } = useUnistyles().theme.colors;
  const stops = strengths.map(
    (strength, place) => `${replaceAlpha(primaryContainer, strength)} ${place * 5}%`,
  );
  return (
    <View
      style={{
        position: 'absolute',
        inset: 0,
        backgroundColor: surface,
        backgroundImage: `linear-gradient(to bottom, ${stops.join(', ')})`,
      }}
    />
  );
}
