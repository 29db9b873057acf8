import { useTranslation } from 'react-i18next';

type Named = { label?: string; supportingText?: string; isRequired?: boolean; isInvalid?: boolean };

/** How a screen reader announces a field: its label with what stands under it. */
export const useFieldName = ({ label, supportingText, isRequired, isInvalid }: Named) => {
  const { t } = useTranslation('designSystem');
  const key = isRequired ? 'textInput.defaultAriaLabelRequired' : 'textInput.defaultAriaLabel';
  const description = supportingText?.trim();

  return {
    'aria-label':
      label &&
      t(key, {
        label,
        supportingText: description,
        context: description ? 'supportingText' : undefined,
      }),
    accessibilityHint: isInvalid ? t('textInput.invalidAccessibilityHint') : undefined,
  };
};
