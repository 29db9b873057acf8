import { View } from 'react-native';
import { StyleSheet, useUnistyles } from 'react-native-unistyles';
import { Animated } from '../animated';
import type { HeaderBackgroundSettings } from './header-settings';
import { useGetOpacityStyle } from './use-get-opacity-style';

/** Shows the page's own background at its top; the header's colour and outline fade in over it. */
export const HeaderBackground = ({
  isLandscapeLayout = false,
  animateHeaderBackground,
  headerBackgroundStyle,
  contentBackgroundColor,
  headerBackgroundColor,
  ...fade
}: HeaderBackgroundSettings) => {
  const { colors } = useUnistyles().theme;
  const opacityStyle = useGetOpacityStyle({
    ...fade,
    animateOnScroll: animateHeaderBackground ?? fade.animateOnScroll,
  });

  return (
    <View
      style={[
        styles.content,
        contentBackgroundColor !== undefined && { backgroundColor: contentBackgroundColor },
      ]}
    >
      <Animated.View
        style={[
          {
            flex: 1,
            borderBottomWidth: 1,
            borderBottomColor: colors.outlineLight,
            backgroundColor:
              headerBackgroundColor ??
              (isLandscapeLayout ? colors.surface : colors.containerLowest),
          },
          opacityStyle,
          headerBackgroundStyle,
        ]}
      />
    </View>
  );
};

const styles = StyleSheet.create((theme) => ({
  content: { flex: 1, backgroundColor: theme.colors.surface },
}));
