import { Snackbar } from 'design-system';
import { useLocalSearchParams, useRouter } from 'expo-router';
import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { useClient } from 'urql';
import { getRouteParam } from '@/shared/navigation/get-route-param';
import { useReturnParameter } from '@/shared/navigation/use-return-parameter';
import { residencyQuery } from '@/shared/residency/use-residency';
import { useResidencyId } from '@/shared/session/session-hooks';
import type { Saved } from './editor/saved';
import { emergencyContactQuery } from './emergency-contact/use-emergency-contact';
import { vehiclesQuery } from './vehicles/use-vehicles';

/** The text that confirms it, and the question whose answer has changed. */
const records = {
  mailing_address: { text: 'addressPage.snackbar', query: residencyQuery },
  phone_number: { text: 'phoneNumberPage.snackbar', query: residencyQuery },
  emergency_contact: { text: 'emergencyContactPage.snackbar', query: emergencyContactQuery },
  vehicle_create: { text: 'vehiclesPage.snackbar', query: vehiclesQuery },
  vehicle_update: { text: 'vehiclesPage.snackbar', query: vehiclesQuery },
} as const satisfies Record<Saved, object>;

const isSaved = (word: string): word is Saved => word in records;

/** Confirms what an editor has saved when it closes, and asks for it anew in all homes. */
export function SavedSnackbar({ residencyIds }: { residencyIds: string[] }) {
  const { t } = useTranslation('account');
  const client = useClient();
  const router = useRouter();
  const params = useLocalSearchParams<{ saved?: string }>();
  const selected = useResidencyId();
  const [shown, setShown] = useState<Saved>();
  const [count, setCount] = useState(0);
  const [isVisible, setIsVisible] = useState(false);

  useReturnParameter('saved', () => {
    const saved = getRouteParam(params.saved);
    if (!isSaved(saved)) return;
    setShown(saved);
    setCount(count + 1);
    setIsVisible(true);
    for (const residencyId of residencyIds) {
      const { query } = records[saved];
      void client.query(query, { residencyId }, { requestPolicy: 'network-only' }).toPromise();
    }
  });

  if (!shown) return null;
  return (
    <Snackbar
      // A further one has its own time.
      key={count}
      visible={isVisible}
      text={t(records[shown].text)}
      duration={5000}
      onDismiss={() => setIsVisible(false)}
      action={
        shown === 'vehicle_create'
          ? {
              text: t('vehiclesPage.snackbarAction'),
              trackingId: 'snackbar-vehicle-add',
              onPress: () => {
                setIsVisible(false);
                router.navigate({
                  pathname: '/account/property-details/[residencyId]/vehicle/new',
                  params: { residencyId: selected },
                });
              },
            }
          : undefined
      }
    />
  );
}
