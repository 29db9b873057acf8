import type { ReactNode } from 'react';
import { View, type StyleProp, type ViewStyle } from 'react-native';
import { StyleSheet } from 'react-native-unistyles';
import { StateLayer } from '../press/state-layer';
import type { InteractionStates } from '../press/use-interaction-states';

type ControlHaloProps = {
  states: Partial<Pick<InteractionStates, 'active' | 'hover' | 'focusVisible'>>;
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
};

/** Shows a touch as a circle around a small indicator, without taking room for it. */
export const ControlHalo = ({ states, style, children }: ControlHaloProps) => {
  const { active = false, hover = false, focusVisible = false } = states;
  return (
    <View style={style}>
      <View style={styles.halo}>
        <StateLayer states={{ active, hover, focusVisible }} color="onSurface" />
      </View>
      {children}
    </View>
  );
};

const styles = StyleSheet.create((theme) => ({
  halo: {
    borderRadius: theme.shape.corner.full,
    inset: -8,
    overflow: 'hidden',
    pointerEvents: 'none',
    position: 'absolute',
  },
}));
