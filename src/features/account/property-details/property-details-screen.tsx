import { useTranslation } from 'react-i18next';
import { StyleSheet } from 'react-native-unistyles';
import { Page } from '@/shared/page/page';
import { RefreshedSection } from '@/shared/page/use-refresh-registry';
import { useResidencies } from '@/shared/residency/use-residencies';
import { PropertyDetails } from './property-details';
import { SavedSnackbar } from './saved-snackbar';
import { useEditFlags } from './use-edit-flags';

/** Address, phone number, vehicles and emergency contact of each of the resident's homes. */
export function PropertyDetailsScreen() {
  const { t } = useTranslation('account');
  const { residencies, isAsking, reexecuteQuery } = useResidencies();
  const editing = useEditFlags();
  return (
    <>
      <Page
        testID="account-property-details-screen"
        header={{ title: t('propertyDetails') }}
        refreshEnabled
        listStyles={{ contentContainerStyle: styles.blocks }}
      >
        <RefreshedSection
          id="property-details-residencies"
          fetching={isAsking}
          queryExecute={reexecuteQuery}
        />
        {residencies?.map((residency) => (
          <PropertyDetails
            key={residency.id}
            multipleResidencies={residencies.length > 1}
            {...{ residency, editing }}
          />
        ))}
      </Page>
      <SavedSnackbar residencyIds={residencies?.map(({ id }) => id) ?? []} />
    </>
  );
}

const styles = StyleSheet.create((theme) => ({ blocks: { gap: theme.spacing.md } }));
