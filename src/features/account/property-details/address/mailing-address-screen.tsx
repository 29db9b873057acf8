import { useTranslation } from 'react-i18next';
import { useForm } from '@/shared/forms/use-form';
import { emptyAddress, regionCode } from '@/shared/localization/countries';
import { useFetchResidency, type Residency } from '@/shared/residency/use-residency';
import { EditorPage } from '../editor/editor-page';
import { useEditor } from '../editor/use-editor';
import { useIsReadOnly } from '../editor/use-is-read-only';
import { useResidencyParam } from '../editor/use-residency-param';
import { MailingAddressForm } from './mailing-address-form';
import { mailingAddressUpdateSchema, type MailingAddressValues } from './mailing-address-schema';
import { mailingAddressSaving } from './save-mailing-address';

export function MailingAddressScreen() {
  const { t } = useTranslation('account');
  const residencyId = useResidencyParam();
  const { residency } = useFetchResidency(residencyId);
  const isReadOnly = useIsReadOnly('edit_addresses');
  const form = useForm({
    schema: mailingAddressUpdateSchema(t),
    defaultValues: emptyAddress,
    loaded: residency ? valuesOf(residency.primaryAddress) : undefined,
    inseparable: ['state', 'country'],
  });
  const editor = useEditor({
    form,
    sending: mailingAddressSaving,
    about: { residencyId },
    saved: 'mailing_address',
    failureText: t('addressPage.genericError'),
  });
  const unit = residency?.unitAddress;
  return (
    <EditorPage
      testID="account-mailing-address-screen"
      title={t('mailingAddress')}
      saveLabel={t('save')}
      saveTrackingId="mailing-address-submit"
      {...{ form, editor, isReadOnly }}
    >
      <MailingAddressForm
        readOnly={isReadOnly}
        residencyId={residencyId}
        unitAddress={unit?.__typename === 'Address' ? unit.address1 : undefined}
      />
    </EditorPage>
  );
}

const valuesOf = (address: Residency['primaryAddress']): MailingAddressValues =>
  address?.__typename === 'Address'
    ? {
        address1: address.address1,
        address2: address.address2 ?? '',
        city: address.city,
        state: regionCode(address.country, address.state ?? ''),
        postalCode: address.postalCode,
        country: address.country,
      }
    : emptyAddress;
