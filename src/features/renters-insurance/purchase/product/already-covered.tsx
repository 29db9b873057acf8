import { AlertBanner } from 'design-system';
import { useTranslation } from 'react-i18next';
import { useOccupancyAnswer } from '../../coverage/use-occupancy-coverage';
import { usePurchasedPolicyStore } from '../purchased-policy-store';

/** Whoever is covered reads it before they pay for a second policy, whatever link has brought them here. */
export function AlreadyCovered() {
  const { t } = useTranslation('rentersInsurance', { keyPrefix: 'getStarted' });
  const { coverage } = useOccupancyAnswer({ orThrow: false });
  // The policy that was just bought covers them; its confirmation is about to open.
  const isBought = usePurchasedPolicyStore((state) => state.policy !== null);
  if (!coverage?.tenantCovered || isBought) return null;
  return <AlertBanner intent="info" icon="shield-check-outline" text={t('alreadyCovered')} />;
}
