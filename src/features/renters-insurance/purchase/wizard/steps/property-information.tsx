import { useTranslation } from 'react-i18next';
import { WizardStep } from '../wizard-step';

export function PropertyInformationStep() {
  const { t } = useTranslation('rentersInsurance', { keyPrefix: 'steps.propertyInformation' });
  return <WizardStep stepName="property-information" title={t('title')} />;
}
