import type { IconName, StatusBadgeProps } from 'design-system';
import { compareAddresses, compareCityStateZip } from '../compare-addresses';
import { personFields, type BuyFlowFormValues, type InsuredAddress } from '../form-schemas';

type Details = {
  /** Names, phone number and e-mail address are there. */
  isComplete: boolean;
  address?: InsuredAddress;
  scrubResult: BuyFlowFormValues['scrubResult'];
};

type Badge = {
  type: StatusBadgeProps['type'];
  icon?: IconName;
  label: 'verifiedAddress' | 'missingInformation' | 'invalidAddress' | 'suggestedAddress';
};

const error = (label: Badge['label']): Badge => ({ type: 'error', icon: 'alert', label });

export const isComplete = (person: Partial<BuyFlowFormValues['policyholder']>) =>
  personFields.every((name) => person[name]?.trim());

/** The badge for the insured person and address; none when all is there but not verified yet. */
export function chooseBadge({
  isComplete: hasAll,
  address,
  scrubResult,
}: Details): Badge | undefined {
  const missing = hasAll ? undefined : error('missingInformation');
  if (!address) return error('missingInformation');
  if (address.verified) return missing ?? { type: 'success', label: 'verifiedAddress' };
  if (scrubResult === null) return error('invalidAddress');
  if (!scrubResult) return missing;
  if (!scrubResult.valid && compareAddresses(address, scrubResult.address)) {
    return error('invalidAddress');
  }
  if (scrubResult.valid && !compareCityStateZip(address, scrubResult.address)) {
    return { type: 'tertiary', label: 'suggestedAddress' };
  }
  return missing;
}
