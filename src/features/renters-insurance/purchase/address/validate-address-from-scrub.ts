import { compareCityStateZip } from '../compare-addresses';
import type { InsuredAddress } from '../form-schemas';
import type { ScrubAddress } from '../offer-schemas';

/** What the server said of an address: null for a problem, undefined when there was no answer. */
export type ScrubOutcome = ScrubAddress | null | undefined;

export type AddressDecision =
  | { is: 'confirmed'; address: InsuredAddress; suggestedAddress?: undefined }
  /**
   * Suggestion: the server accepts the address, but with another city, state or code. Correction: it
   * doesn't accept it, but knows a right version.
   */
  | { is: 'suggestion' | 'correction'; suggestedAddress: InsuredAddress }
  /** The server doesn't accept the address. */
  | { is: 'error'; suggestedAddress?: undefined }
  /** The server couldn't be asked. */
  | { is: 'unanswered'; suggestedAddress?: undefined };

/**
 * Decides what to do with a checked address. When the server didn't accept it, `correction` is the result
 * for the server's own version of it.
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
    // Street and unit stay as entered: the server only abbreviates them.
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
