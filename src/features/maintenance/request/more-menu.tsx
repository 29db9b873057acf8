import { DropdownMenu, IconButton, useResponsiveLayout, type IconName } from 'design-system';
import { useRouter } from 'expo-router';
import { useTranslation } from 'react-i18next';
import type { StyleProp, ViewStyle } from 'react-native';

type MoreMenuProps = { requestId: string; style?: StyleProp<ViewStyle> };

export function MoreMenu({ requestId: id, style }: MoreMenuProps) {
  const { t } = useTranslation('maintenance');
  const { isLandscapeLayout } = useResponsiveLayout();
  const router = useRouter();
  const icon = (name: IconName) => ({ androidIconName: name, web: { name } });
  return (
    <DropdownMenu
      aria-label={t('moreMenuLabel')}
      align="end"
      TriggerComponent={(trigger) => (
        <IconButton
          {...trigger}
          icon="dots-vertical"
          type={isLandscapeLayout ? 'tonal' : undefined}
          aria-label={t('moreMenuLabel')}
          trackingId="more-menu"
          style={style}
        />
      )}
      items={[
        {
          label: t('menu.cancel'),
          leadingIcon: icon('trash-can-outline'),
          onPress: () => router.navigate({ pathname: '/maintenance/[id]/cancel', params: { id } }),
        },
        {
          label: t('menu.new'),
          leadingIcon: icon('plus'),
          onPress: () => router.navigate('/maintenance/new'),
        },
      ]}
    />
  );
}
