import { AlertBanner } from 'design-system';
import { useTranslation } from 'react-i18next';
import { formatCurrencyWithMinimalPrecision } from '@/shared/money/format-currency';
import { useOccupancyAnswer } from '../../coverage/use-occupancy-coverage';
import { useCurrentCoverageList } from '../flow/use-current-coverage-list';

/** Whoever is about to buy less than the lease asks for reads it before they pay. */
export function LeaseShortfall() {
  const { t } = useTranslation('rentersInsurance', {
    keyPrefix: 'tpi.scanResult.nonCompliantPolicy.insufficientLiabilityCoverage',
  });
  const { coverage } = useOccupancyAnswer({ orThrow: false });
  const [coverages] = useCurrentCoverageList();
  const liability = coverages.find(({ name }) => name === 'liability')?.amount;
  const required = coverage?.insuranceRequired && coverage.requiredCoverageAmount;
  if (!required || !liability || liability >= required) return null;
  const requiredLiabilityAmount = formatCurrencyWithMinimalPrecision(required);
  return (
    <AlertBanner
      intent="warning"
      icon="alert-outline"
      text={t('subtitle', { requiredLiabilityAmount })}
    />
  );
}
