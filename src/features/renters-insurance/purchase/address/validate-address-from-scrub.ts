import { compareCityStateZip } from '../compare-addresses';
import type { InsuredAddress } from '../form-schemas';
import type { ScrubAddress } from '../offer-schemas';

/** What the server said of an address: null for a problem, undefined when there was no answer. */
export type ScrubOutcome = ScrubAddress | null | undefined;

export type AddressDecision =
  | { is: 'confirmed'; address: InsuredAddress; suggestedAddress?: undefined }
  /**
   * A suggestion: the server accepts the address, but has it in another place. A correction: it doesn't,
   * but knows the right one.
   */
  | { is: 'suggestion' | 'correction'; suggestedAddress: InsuredAddress }
  /** The server doesn't accept the address. */
  | { is: 'error'; suggestedAddress?: undefined }
  /** Nobody knows more about the address than before. */
  | { is: 'unanswered'; suggestedAddress?: undefined };

/**
 * What becomes of an address that was checked. One that the server didn't accept has been checked a
 * second time, as the server wrote it.
 */
export function validateAddressFromScrub(
  original: InsuredAddress,
  outcome: ScrubOutcome,
  correction?: ScrubOutcome,
): AddressDecision {
  if (outcome === undefined) return { is: 'unanswered' };
  if (outcome === null) return { is: 'error' };
  const { valid, address } = outcome;
  if (valid) {
    // The resident's own street and unit stay: the post's short forms are no other place.
    if (compareCityStateZip(original, address)) {
      return { is: 'confirmed', address: { ...original, verified: true } };
    }
    const address2 = address.address2 || original.address2;
    return { is: 'suggestion', suggestedAddress: { ...address, address2, verified: true } };
  }
  if (correction === undefined) return { is: 'unanswered' };
  if (!correction?.valid) return { is: 'error' };
  const { address2 } = original;
  return {
    is: 'correction',
    suggestedAddress: { ...correction.address, address2, verified: true },
  };
}
