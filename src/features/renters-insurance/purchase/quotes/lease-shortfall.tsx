import { AlertBanner } from 'design-system';
import { useTranslation } from 'react-i18next';
import { formatCurrencyWithMinimalPrecision } from '@/shared/money/format-currency';
import { useOccupancyAnswer } from '../../coverage/use-occupancy-coverage';
import { useCurrentCoverageList } from '../flow/use-current-coverage-list';

/** What is chosen insures less than the lease requires: nobody should pay for that unaware. */
export function LeaseShortfall() {
  const { t } = useTranslation('rentersInsurance');
  const { coverage } = useOccupancyAnswer({ orThrow: false });
  const [coverages] = useCurrentCoverageList();
  const liability = coverages.find(({ name }) => name === 'liability')?.amount;
  const required = coverage?.insuranceRequired && coverage.requiredCoverageAmount;
  if (!required || !liability || liability >= required) return null;
  const text = t('tpi.scanResult.nonCompliantPolicy.insufficientLiabilityCoverage.subtitle', {
    requiredLiabilityAmount: formatCurrencyWithMinimalPrecision(required),
  });
  return <AlertBanner intent="warning" text={text} icon="alert-outline" />;
}
