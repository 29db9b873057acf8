/*
 * Renders the wizard step where the policy's effective date is picked. The exported route puts the
 * screen inside ProductInfoProvider and WhileOnOffer, and the screen hands everything but its
 * texts to the date picker. Since it passes no button of its own, WizardStep supplies the way
 * forward.
 */
import { Text } from 'design-system';
import { useTranslation } from 'react-i18next';
import { ProductInfoProvider } from '../../product/product-info';
import { WhileOnOffer } from '../../product/while-on-offer';
import { PolicyEffectiveDatePicker } from '../../product/policy-effective-date-picker';
import { WizardStep } from '../wizard-step';

export const CoverageDateRoute = () => (
  <ProductInfoProvider>
    <WhileOnOffer hasAnyStart>
      <CoverageDateScreen />
    </WhileOnOffer>
  </ProductInfoProvider>
);

function CoverageDateScreen() {
  const { t } = useTranslation('rentersInsurance', { keyPrefix: 'steps.coverageDate' });
  return (
    <WizardStep
      stepName="coverage-date"
      title={t('title')}
      footnote={
        <Text type="body-medium" color="onSurfaceVariant">
          {t('pageSubtitle')}
        </Text>
      }
    >
      <PolicyEffectiveDatePicker />
    </WizardStep>
  );
}
