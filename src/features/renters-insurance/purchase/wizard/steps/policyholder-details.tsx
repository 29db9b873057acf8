import { useWatch } from 'react-hook-form';
import { useTranslation } from 'react-i18next';
import { useBuyFlowForm } from '../../flow/buy-flow-form';
import { WizardStep } from '../wizard-step';

export function PolicyholderDetailsStep() {
  const { t } = useTranslation('rentersInsurance', { keyPrefix: 'steps.policyholderDetails' });
  const { control } = useBuyFlowForm();
  const firstName = useWatch({ control, name: 'policyholder.firstName' });
  return <WizardStep stepName="policyholder-details" title={t('title', { firstName })} />;
}
