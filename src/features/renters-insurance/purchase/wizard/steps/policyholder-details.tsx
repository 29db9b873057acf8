/*
 * Shows the policyholder's name, phone number and email for a last look before going on, with a
 * way to edit them. The values come from the shared purchase form, are checked against the
 * policyholder schema by InvalidDetails, and are changed on a separate edit route, not here.
 */
import { Text } from 'design-system';
import { useRouter } from 'expo-router';
import { useTranslation } from 'react-i18next';
import { formatPhoneNumber } from '@/shared/localization/phone-number';
import { EditableFormControl } from '../../controls/editable-form-control';
import { useBuyFlowValue } from '../../flow/buy-flow-form';
import { getPolicyholderSchema } from '../../form-schemas';
import { writeName } from '../../people/write-name';
import { InvalidDetails } from '../invalid-details';
import { routeOf } from '../../flow/steps';
import { WizardStep } from '../wizard-step';

export function PolicyHolderDetailsRoute() {
  const { t } = useTranslation('rentersInsurance', { keyPrefix: 'steps.policyholderDetails' });
  // The values come back in the order of the paths, so the names on the left must keep the same
  // order.
  const [firstName, lastName, phoneNumber, emailAddress] = useBuyFlowValue([
    'policyholder.firstName',
    'policyholder.lastName',
    'policyholder.phoneNumber',
    'policyholder.emailAddress',
  ]);
  // Gathers the fields under the names they have in the form, because the schema check and
  // writeName both take a whole person and not single values.
  const policyholder = { emailAddress, firstName, lastName, phoneNumber };
  const router = useRouter();
  return (
    <WizardStep stepName="policyholder-details" title={t('title', { firstName })}>
      <InvalidDetails data={policyholder} schema={getPolicyholderSchema()} />
      <Text type="title-medium" weight="regular">
        {t('primaryPolicyholder')}
      </Text>
      <EditableFormControl
        title={writeName(policyholder)}
        body={formatPhoneNumber(phoneNumber)}
        leadingElement="account-circle-outline"
        trackingId="ri-edit-policyholder-button"
        onPress={() => router.navigate(`${routeOf('policyholder-details')}/edit`)}
      >
        <Text type="body-medium" color="onSurfaceVariant">
          {emailAddress}
        </Text>
      </EditableFormControl>
    </WizardStep>
  );
}
