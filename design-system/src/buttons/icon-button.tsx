import type { ReactNode } from 'react';
import { View } from 'react-native';
import { StyleSheet } from 'react-native-unistyles';
import { Icon, type IconName, type IconProps } from '../icon';
import { PressableSurface, type PressableSurfaceProps } from '../press/pressable-surface';
import { StateLayer } from '../press/state-layer';
import type { ColorRole } from '../theme/colors';
import { withTracking } from '../tracking/with-tracking';

type IconButtonType = 'standard' | 'tonal' | 'chat' | 'standard-inverse' | 'standard-error';

/** How an icon that is drawn by its caller has to look in its button. */
type IconDrawingProps = Required<Pick<IconProps, 'size' | 'color'>> & Pick<IconProps, 'style'>;

export type IconButtonProps = Omit<PressableSurfaceProps, 'children' | 'layerColor'> & {
  icon: IconName | ((props: IconDrawingProps) => ReactNode);
  'aria-label': string;
  type?: IconButtonType;
};

const colors: Record<IconButtonType, ColorRole> = {
  standard: 'onSurfaceVariant',
  tonal: 'onSecondaryContainer',
  chat: 'primaryText',
  'standard-inverse': 'onPrimary', // On pictures, which are as dark in either theme.
  'standard-error': 'errorText',
};

export const UntrackedIconButton = ({
  icon,
  type = 'standard',
  isDisabled,
  style,
  ...rest
}: IconButtonProps) => {
  const drawing: IconDrawingProps = { size: 24, color: colors[type] };
  return (
    <PressableSurface {...rest} isDisabled={isDisabled} style={[styles.touchArea, style]}>
      {(states) => (
        <View
          style={[styles.circle, type === 'tonal' && styles.tonal, isDisabled && styles.disabled]}
        >
          <StateLayer states={states} color={colors[type]} />
          {typeof icon === 'function' ? icon(drawing) : <Icon name={icon} {...drawing} />}
        </View>
      )}
    </PressableSurface>
  );
};

export const IconButton = withTracking(UntrackedIconButton, {
  componentName: 'IconButton',
});

const styles = StyleSheet.create((theme) => ({
  touchArea: {
    alignItems: 'center',
    borderRadius: theme.shape.corner.full,
    height: 48,
    justifyContent: 'center',
    width: 48,
  },
  circle: {
    alignItems: 'center',
    borderRadius: theme.shape.corner.full,
    height: 40,
    justifyContent: 'center',
    overflow: 'hidden',
    width: 40,
  },
  tonal: { backgroundColor: theme.colors.secondaryContainer },
  disabled: { opacity: theme.state.disabled.defaultOpacity },
}));
