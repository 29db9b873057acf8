import { View } from 'react-native';
import Animated, { useReducedMotion } from 'react-native-reanimated';
import { StyleSheet } from 'react-native-unistyles';
import { Text } from '../text';
import type { ColorRole } from '../theme/colors';
import { getFontScaling } from '../theme/get-font-scaling';
import { fieldBorderWidth, labelPlace, risenLabelScale, type FieldVariant } from './field-geometry';

type FloatingLabelProps = {
  variant: FieldVariant;
  label: string;
  labelId?: string;
  color: ColorRole;
  /** The colour of what lies behind the field, where the label crosses its outline. */
  backgroundColor: ColorRole;
  isRequired?: boolean;
  isRisen: boolean;
  hasLeadingIcon: boolean;
  hasTrailingIcon: boolean;
  maxFontSizeMultiplier?: number;
};

/** The label of a field: in its place while it is empty, small above its text otherwise. */
export const FloatingLabel = ({
  variant,
  label,
  labelId,
  color,
  backgroundColor,
  isRequired,
  isRisen,
  hasLeadingIcon,
  hasTrailingIcon,
  maxFontSizeMultiplier,
}: FloatingLabelProps) => {
  const isReducedMotion = useReducedMotion();
  const { top, rise, riseByHeight } = labelPlace(variant, getFontScaling(maxFontSizeMultiplier));
  const crossesOutline = variant === 'outlined' && isRisen;
  const text = { type: 'body-large', color, maxFontSizeMultiplier } as const;

  return (
    <Animated.View
      style={{
        pointerEvents: 'none',
        position: 'absolute',
        flexDirection: 'row',
        left: (crossesOutline ? 12 : hasLeadingIcon ? 48 : 16) - fieldBorderWidth,
        // The risen label is scaled down afterwards, so it may be wider than its place.
        right: crossesOutline ? '-20%' : hasTrailingIcon ? 48 : 4,
        top,
        transformOrigin: 'left',
        transform: isRisen
          ? [{ translateY: rise }, { translateY: riseByHeight }, { scale: risenLabelScale }]
          : [{ translateY: 0 }, { translateY: '0%' }, { scale: 1 }],
        transitionProperty: ['transform', 'left'],
        transitionDuration: isReducedMotion ? 0 : 150,
      }}
    >
      <View style={[styles.label, crossesOutline && styles.crossing]}>
        {crossesOutline && <View style={styles.gap(backgroundColor)} />}
        <Text {...text} id={labelId} numberOfLines={1} style={styles.text}>
          {label}
        </Text>
        {isRequired && (
          <Text {...text} style={styles.mark}>
            {' *'}
          </Text>
        )}
      </View>
    </Animated.View>
  );
};

const styles = StyleSheet.create((theme) => ({
  label: { flexDirection: 'row', flexShrink: 1 },
  crossing: { paddingHorizontal: theme.spacing.xxs },
  // No higher than it must be: a large label reaches up to what stands above the field.
  gap: (color: ColorRole) => ({
    backgroundColor: theme.colors[color],
    height: 6,
    left: 0,
    marginTop: -3,
    position: 'absolute',
    right: 0,
    top: '50%',
  }),
  text: { flexShrink: 1 },
  mark: { flexShrink: 0 },
}));
