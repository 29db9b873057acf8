import { View } from 'react-native';
import { useUnistyles } from 'react-native-unistyles';
import { replaceAlpha } from 'design-system';

/** A breath of the app's colour behind the top of a page. */
export function GradientBackground() {
  const { primaryContainer, surface } = useUnistyles().theme.colors;
  return (
    <View
      style={{
        position: 'absolute',
        inset: 0,
        backgroundColor: surface,
        backgroundImage: `linear-gradient(to bottom, ${replaceAlpha(primaryContainer, 0.5)}, ${surface} 20%)`,
      }}
    />
  );
}
