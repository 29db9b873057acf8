import { Text } from 'design-system';
import { useTranslation } from 'react-i18next';
import { EditorField } from '../editor/editor-field';
import { ReadOnlyDisclaimer } from '../editor/read-only-disclaimer';
import type { EmergencyContactValues } from './emergency-contact-schema';

const Field = EditorField<EmergencyContactValues>;

type EmergencyContactFormProps = { readOnly?: boolean; residencyId: string };

export function EmergencyContactForm({ readOnly = true, residencyId }: EmergencyContactFormProps) {
  const { t } = useTranslation('account', { keyPrefix: 'label' });
  return (
    <>
      <ReadOnlyDisclaimer {...{ readOnly, residencyId }} />
      <Field
        name="name"
        label={t('name')}
        trackingId="name-input"
        isRequired
        isReadOnly={readOnly}
        autoCapitalize="words"
      />
      <Field
        name="relationship"
        label={t('relationship')}
        trackingId="relationship-input"
        isReadOnly={readOnly}
      />
      <Text type="label-large">{t('contactInfo')}</Text>
      <Field
        name="address"
        label={t('address')}
        trackingId="address-input"
        isReadOnly={readOnly}
        autoCapitalize="words"
      />
      <Field
        name="phoneNumber"
        label={t('phoneNumber')}
        trackingId="phone-input"
        isRequired
        isReadOnly={readOnly}
        keyboardType="phone-pad"
      />
      <Field
        name="email"
        label={t('email')}
        trackingId="email-input"
        isReadOnly={readOnly}
        keyboardType="email-address"
        autoCapitalize="none"
      />
    </>
  );
}
