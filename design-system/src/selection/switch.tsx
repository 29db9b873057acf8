import { View } from 'react-native';
import Animated, { useReducedMotion } from 'react-native-reanimated';
import { StyleSheet } from 'react-native-unistyles';
import { PressableSurface, type PressableSurfaceProps } from '../press/pressable-surface';
import { StateLayer } from '../press/state-layer';
import { withTracking } from '../tracking/with-tracking';

type SwitchProps = Omit<PressableSurfaceProps, 'children' | 'layerColor' | 'onPress'> & {
  value: boolean;
  onToggle?: (value: boolean) => void;
};

const UntrackedSwitch = ({ value, onToggle, isDisabled, style, ...rest }: SwitchProps) => {
  const isReducedMotion = useReducedMotion();
  return (
    <PressableSurface
      role="switch"
      aria-checked={value}
      {...rest}
      isDisabled={isDisabled}
      onPress={() => onToggle?.(!value)}
      style={[styles.touchArea, isDisabled && styles.disabled, style]}
    >
      {(states) => (
        <View style={[styles.track, value && styles.trackOn]}>
          <StateLayer states={states} color={value ? 'onPrimary' : 'onSurface'} />
          <Animated.View
            style={{
              transform: [{ translateX: value ? 20 : 0 }, { scale: value ? 1 : 0.75 }],
              transitionProperty: 'transform',
              transitionDuration: isReducedMotion ? 0 : 150,
            }}
          >
            <View style={[styles.thumb, value && styles.thumbOn]} />
          </Animated.View>
        </View>
      )}
    </PressableSurface>
  );
};

/** Something that is on or off at once. */
export const Switch = withTracking(UntrackedSwitch, {
  componentName: 'Switch',
  handlersToTrack: { onToggle: 'press' },
});

const styles = StyleSheet.create((theme) => ({
  touchArea: {
    alignItems: 'center',
    borderRadius: theme.shape.corner.full,
    height: 48,
    justifyContent: 'center',
    width: 52,
  },
  track: {
    backgroundColor: theme.colors.container,
    borderColor: theme.colors.outline,
    borderRadius: theme.shape.corner.full,
    borderWidth: 2,
    height: 32,
    justifyContent: 'center',
    overflow: 'hidden',
    paddingHorizontal: 2,
    width: 52,
  },
  trackOn: { backgroundColor: theme.colors.primary, borderColor: theme.colors.primary },
  thumb: {
    backgroundColor: theme.colors.outline,
    borderRadius: theme.shape.corner.full,
    height: 24,
    width: 24,
  },
  thumbOn: { backgroundColor: theme.colors.onPrimary },
  disabled: { opacity: theme.state.disabled.defaultOpacity },
}));
