import { StyleSheet } from 'react-native-unistyles';
import { Icon, type IconName } from '../icon';
import { PressableSurface, type PressableSurfaceProps } from '../press/pressable-surface';
import { Text } from '../text';
import type { ColorRole } from '../theme/colors';
import { withTracking } from '../tracking/with-tracking';

type FabType = 'primary' | 'secondary' | 'tertiary';

type ExtendedFABProps = Omit<PressableSurfaceProps, 'children' | 'layerColor'> & {
  /** Absent: the icon stands alone, and `aria-label` names the button. */
  label?: string;
  icon: IconName;
  type?: FabType;
};

const colors: Record<FabType, { fill: ColorRole; content: ColorRole }> = {
  primary: { fill: 'primaryContainer', content: 'onPrimaryContainer' },
  secondary: { fill: 'secondaryContainer', content: 'onSecondaryContainer' },
  tertiary: { fill: 'tertiaryContainer', content: 'onTertiaryContainer' },
};

const UntrackedExtendedFAB = ({
  label,
  icon,
  type = 'primary',
  style,
  ...rest
}: ExtendedFABProps) => (
  <PressableSurface
    aria-label={label}
    {...rest}
    layerColor={colors[type].content}
    style={[styles.fab(type, Boolean(label)), style]}
  >
    <Icon name={icon} color={colors[type].content} />
    {label && (
      <Text type="label-large" color={colors[type].content}>
        {label}
      </Text>
    )}
  </PressableSurface>
);

export const ExtendedFAB = withTracking(UntrackedExtendedFAB, { componentName: 'ExtendedFAB' });

const styles = StyleSheet.create((theme) => ({
  fab: (type: FabType, hasLabel: boolean) => ({
    ...theme.shadows.elevation3,
    alignItems: 'center',
    backgroundColor: theme.colors[colors[type].fill],
    borderRadius: theme.shape.corner.lg,
    flexDirection: 'row',
    gap: theme.spacing.sm,
    justifyContent: 'center',
    minHeight: 56,
    minWidth: 56,
    paddingHorizontal: theme.spacing.md,
    paddingRight: hasLabel ? 20 : theme.spacing.md,
  }),
}));
