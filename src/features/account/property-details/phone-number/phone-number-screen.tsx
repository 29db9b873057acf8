import type { TFunction } from 'i18next';
import { useTranslation } from 'react-i18next';
import { z } from 'zod';
import { useForm } from '@/shared/forms/use-form';
import { useFetchResidency } from '@/shared/residency/use-residency';
import { EditorField } from '../editor/editor-field';
import { EditorPage } from '../editor/editor-page';
import { requiredText } from '../editor/required-text';
import { useEditor } from '../editor/use-editor';
import { useResidencyParam } from '../editor/use-residency-param';
import { phoneNumberSaving } from './save-phone-number';

export const phoneNumberCreateSchema = (t: TFunction<'account'>) =>
  z.object({
    number: requiredText(t('phoneNumberPage.validations.required')).regex(
      /^[^a-z]*$/i,
      t('phoneNumberPage.validations.noLetters'),
    ),
  });

export function PhoneNumberScreen() {
  const { t } = useTranslation('account');
  const residencyId = useResidencyParam();
  const { residency } = useFetchResidency(residencyId);
  const known = residency?.phoneNumber;
  const form = useForm({
    schema: phoneNumberCreateSchema(t),
    defaultValues: { number: '' },
    loaded: residency
      ? { number: known?.__typename === 'PhoneNumber' ? known.number : '' }
      : undefined,
  });
  const editor = useEditor({
    form,
    sending: phoneNumberSaving,
    about: { residencyId },
    saved: 'phone_number',
    failureText: t('phoneNumberPage.genericError'),
  });
  return (
    <EditorPage
      testID="account-phone-number-screen"
      title={t('label.phoneNumber')}
      saveLabel={t('save')}
      saveTrackingId="phone-number-save"
      {...{ form, editor }}
    >
      <EditorField
        name="number"
        label={t('label.phoneNumber')}
        trackingId="number-input"
        isRequired
        autoComplete="tel"
        keyboardType="phone-pad"
      />
    </EditorPage>
  );
}
