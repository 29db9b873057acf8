import {
  ListItemIcon,
  Progress,
  type ColorRole,
  type IconName,
  type SlotProps,
} from 'design-system';
import { useTranslation } from 'react-i18next';
import Animated, { FadeIn } from 'react-native-reanimated';
import { useIsLasting } from '@/shared/hooks/use-is-lasting';

/** The icon at the end of a row, as the row takes it. */
type StatusIcon = { trailingElement?: IconName; trailingIconColor?: ColorRole };

const LONG_MS = 400;

/** For the end of a row that opens a page: while that takes its time, a spinner stands in for the icon. */
export const iconOrSpinner = (icon: StatusIcon, isOpening: boolean) =>
  isOpening
    ? { trailingElement: (slot: SlotProps) => <OpeningSpinner {...slot} {...icon} /> }
    : icon;

function OpeningSpinner({
  style,
  trailingElement: name,
  trailingIconColor: color,
}: SlotProps & StatusIcon) {
  const { t } = useTranslation('common');
  const isLong = useIsLasting(true, LONG_MS);
  if (name && !isLong) return <ListItemIcon style={style} name={name} color={color} />;
  return (
    <Animated.View entering={FadeIn.delay(name ? 0 : LONG_MS)} style={style}>
      <Progress type="circular" indeterminate radius={10} aria-label={t('loading')} />
    </Animated.View>
  );
}
