import { Divider, DropdownMenu, ListItemIconButton, ListItemV2 } from 'design-system';
import { useRouter } from 'expo-router';
import { useTranslation } from 'react-i18next';
import { useRefreshRegistry } from '@/shared/page/use-refresh-registry';
import { AddRow, LoadingListItem } from '../detail-rows';
import type { EditFlags } from '../use-edit-flags';
import { useVehicles } from './use-vehicles';

type VehicleListItemProps = { residencyId: string; editing: EditFlags };

/** The vehicles of a home, each with its editor behind the row's menu. */
export function VehicleListItem({ residencyId, editing }: VehicleListItemProps) {
  const { t } = useTranslation('account');
  const router = useRouter();
  const { isLoading, isAsking, vehicles, refresh } = useVehicles(residencyId);
  useRefreshRegistry({
    id: `property-details-vehicles-${residencyId}`,
    fetching: isAsking,
    queryExecute: refresh,
  });
  const canEdit = editing.flags?.edit_vehicles ?? false;
  const newVehicle = {
    pathname: '/account/property-details/[residencyId]/vehicle/new',
    params: { residencyId },
  } as const;

  if (isLoading || editing.isLoading) return <LoadingListItem />;
  if (vehicles.length === 0) {
    return (
      canEdit && (
        <>
          <Divider type="inset" />
          <AddRow title={t('vehicle')} href={newVehicle} trackingId="add-vehicle-link" />
        </>
      )
    );
  }

  const entries = vehicles.map(({ id, model, make }, index) => ({
    label: model || make || t('label.defaultVehicle', { index: index + 1 }),
    onPress: () =>
      router.navigate({
        pathname: '/account/property-details/[residencyId]/vehicle/[id]',
        params: { residencyId, id },
      }),
  }));
  const addition = {
    label: t('newVehicle'),
    leadingIcon: { web: { name: 'plus' } },
    trailingIcon: { ios: { name: 'plus' } },
    onPress: () => router.navigate(newVehicle),
  };
  return (
    <>
      <Divider type="inset" />
      <ListItemV2
        title={t('vehicles')}
        body={entries[0]?.label}
        layoutVariant="inline"
        trackingId="vehicles-link"
        trailingElement={({ style }) => (
          <DropdownMenu
            aria-label={t('vehiclesPage.vehiclesMenuAriaLabel')}
            align="end"
            items={canEdit ? [...entries, addition] : entries}
            TriggerComponent={(trigger) => (
              <ListItemIconButton
                {...trigger}
                icon="dots-vertical"
                aria-label={t('vehiclesPage.openMenuAriaLabel')}
                trackingId="vehicle-menu-icon"
                style={style}
              />
            )}
          />
        )}
      />
    </>
  );
}
