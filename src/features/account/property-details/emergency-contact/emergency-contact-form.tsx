import { Text } from 'design-system';
import { useTranslation } from 'react-i18next';
import { EditorField } from '../editor/editor-field';
import { ReadOnlyDisclaimer } from '../editor/read-only-disclaimer';

type EmergencyContactFormProps = { readOnly?: boolean; residencyId: string };

export function EmergencyContactForm({ readOnly = true, residencyId }: EmergencyContactFormProps) {
  const { t } = useTranslation('account', { keyPrefix: 'label' });
  return (
    <>
      <ReadOnlyDisclaimer {...{ readOnly, residencyId }} />
      <EditorField
        name="name"
        label={t('name')}
        trackingId="name-input"
        isRequired
        isReadOnly={readOnly}
        autoCapitalize="words"
      />
      <EditorField
        name="relationship"
        label={t('relationship')}
        trackingId="relationship-input"
        isReadOnly={readOnly}
      />
      <Text type="label-large">{t('contactInfo')}</Text>
      <EditorField
        name="address"
        label={t('address')}
        trackingId="address-input"
        isReadOnly={readOnly}
        autoCapitalize="words"
      />
      <EditorField
        name="phoneNumber"
        label={t('phoneNumber')}
        trackingId="phone-input"
        isRequired
        isReadOnly={readOnly}
        keyboardType="phone-pad"
      />
      <EditorField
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
