import { AlertBanner } from 'design-system';
import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { usePoliciesAnswer } from '../../coverage/use-coverage-policies';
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

/**
 * The policies of which that banner has told a resident since the screen opened. It says nothing new when
 * another one comes on file.
 */
export function usePoliciesToldOf(): readonly string[] {
  const { coverage } = useOccupancyAnswer({ orThrow: false });
  const { policies } = usePoliciesAnswer({ orThrow: false });
  const [toldOf, setToldOf] = useState<readonly string[]>();
  if (!toldOf && coverage && policies)
    setToldOf(coverage.tenantCovered ? policies.map(({ id }) => id) : []);
  return toldOf ?? [];
}
