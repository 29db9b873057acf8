import { ListItemV2 } from 'design-system';
import { useLocalSearchParams } from 'expo-router';
import { useTranslation } from 'react-i18next';
import { useForm } from '@/shared/forms/use-form';
import { getRouteParam } from '@/shared/navigation/get-route-param';
import { EditorPage } from '../editor/editor-page';
import { ReadOnlyDisclaimer } from '../editor/read-only-disclaimer';
import { useEditor } from '../editor/use-editor';
import { useIsReadOnly } from '../editor/use-is-read-only';
import { useResidencyParam } from '../editor/use-residency-param';
import { vehicleSaving } from './save-vehicle';
import { useVehicle } from './use-vehicles';
import { VehicleFormFields } from './vehicle-form-fields';
import { vehicleCreateSchema, vehicleValues } from './vehicle-schema';

/** One of a home's vehicles. Its permit comes from the property manager. */
export function VehicleScreen() {
  const { t } = useTranslation('account');
  const { t: tVehicles } = useTranslation('account', { keyPrefix: 'vehiclesPage' });
  const residencyId = useResidencyParam();
  const vehicleId = getRouteParam(useLocalSearchParams<{ id?: string | string[] }>().id);
  const { vehicle, isLoading, refresh } = useVehicle(vehicleId, residencyId);
  const isReadOnly = useIsReadOnly('edit_vehicles');
  const form = useForm({
    schema: vehicleCreateSchema(tVehicles),
    defaultValues: vehicleValues(),
    loaded: vehicle ? vehicleValues(vehicle) : undefined,
  });
  const permitNumber = vehicle?.permitNumber ?? '';
  const editor = useEditor({
    form,
    sending: vehicleSaving,
    subject: vehicleId,
    about: { residencyId, vehicleId, permitNumber },
    saved: 'vehicle_update',
    record: { isLoading, isMissing: !isLoading && !vehicle, reload: refresh },
    failureText: tVehicles('genericError'),
  });
  return (
    <EditorPage
      testID="account-vehicles-screen"
      title={t('vehicle')}
      saveLabel={t('save')}
      saveTrackingId="vehicle-submit"
      {...{ form, editor, isReadOnly }}
    >
      <ReadOnlyDisclaimer readOnly={isReadOnly} residencyId={residencyId} />
      <VehicleFormFields readOnly={isReadOnly} />
      {permitNumber !== '' && (
        <ListItemV2
          testID="vehicle-permit-number"
          title={t('label.permitNumber')}
          trailingSupportText={permitNumber}
        />
      )}
    </EditorPage>
  );
}
