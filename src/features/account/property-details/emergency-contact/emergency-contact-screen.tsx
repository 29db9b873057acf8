import { useTranslation } from 'react-i18next';
import { isClientNetworkError } from '@/shared/errors/combined-error';
import { useForm } from '@/shared/forms/use-form';
import { EditorPage } from '../editor/editor-page';
import { useEditor } from '../editor/use-editor';
import { useIsReadOnly } from '../editor/use-is-read-only';
import { useResidencyParam } from '../editor/use-residency-param';
import { EmergencyContactForm } from './emergency-contact-form';
import { emergencyContactCreateSchema, emergencyContactValues } from './emergency-contact-schema';
import { emergencyContactSaving } from './save-emergency-contact';
import { useEmergencyContact } from './use-emergency-contact';

export function EmergencyContactScreen() {
  const { t } = useTranslation('account', { keyPrefix: 'emergencyContactPage' });
  const residencyId = useResidencyParam();
  const { emergencyContact, failure, isLoading, refresh } = useEmergencyContact(residencyId);
  const isReadOnly = useIsReadOnly('edit_emergency_contacts');
  const form = useForm({
    schema: emergencyContactCreateSchema(t),
    defaultValues: emergencyContactValues(),
    loaded: emergencyContact ? emergencyContactValues(emergencyContact) : undefined,
  });
  const editor = useEditor({
    form,
    sending: emergencyContactSaving,
    about: { residencyId },
    saved: 'emergency_contact',
    record: { isLoading, isMissing: isClientNetworkError(failure), reload: refresh },
    failureText: t('genericError'),
  });
  return (
    <EditorPage
      testID="account-emergency-contact-screen"
      title={t('emergencyContact')}
      saveLabel={t('save')}
      saveTrackingId="save-emergency-contact"
      isCoveredWhileSaving
      {...{ form, editor, isReadOnly }}
    >
      <EmergencyContactForm readOnly={isReadOnly} residencyId={residencyId} />
    </EditorPage>
  );
}
