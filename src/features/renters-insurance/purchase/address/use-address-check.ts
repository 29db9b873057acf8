import { usePathname } from 'expo-router';
import { useEffect } from 'react';
import { useEventStream } from '@/shared/event-stream/use-event-stream';
import { useSingleRun } from '@/shared/hooks/use-single-run';
import { useIsInFront } from '@/shared/navigation/use-when-in-front';
import { useBuyFlowStore } from '../buy-flow-store';
import { parseBuyFlowSchema } from '../flow/parse-buy-flow-schema';
import type { InsuredAddress } from '../form-schemas';
import { AddressDialogType } from '../purchase-names';
import { useAddressStore } from './address-store';
import { useScrubAddress } from './use-scrub-address';
import {
  validateAddressFromScrub,
  type AddressDecision,
  type ScrubOutcome,
} from './validate-address-from-scrub';

type CheckOptions = {
  /** The address at hand, which may be another one by the time of the answer. */
  readAddress: () => unknown;
  onConfirmed: (address: InsuredAddress) => void;
};

/**
 * Has the server check an address, and opens the dialog when something is wrong. A second press meanwhile
 * does nothing. When the address or the screen has changed by the time of the answer, the answer is
 * dropped. Resolves to what the server said, or undefined when that tells nothing.
 */
export function useAddressCheck() {
  const scrubAddress = useScrubAddress();
  const tellIssue = useTellAddressIssue();
  const isInFront = useIsInFront();

  const check = async (address: InsuredAddress, { readAddress, onConfirmed }: CheckOptions) => {
    const atHand = () => isInFront() && JSON.stringify(readAddress());
    const asked = atHand();
    if (!asked) return undefined;
    const outcome = await scrubAddress(address);
    const correction =
      outcome?.valid === false
        ? await scrubAddress({ ...outcome.address, verified: false })
        : undefined;
    if (atHand() !== asked) return undefined;

    const decision = validateAddressFromScrub(address, outcome, correction);
    openDialogAbout(decision);
    if (decision.is === 'confirmed') onConfirmed(decision.address);
    else tellIssue(address, outcome, decision);
    return decision.is === 'unanswered' ? undefined : outcome;
  };

  const { run, isRunning } = useSingleRun(check);
  useCoverWhile(isRunning);
  return run;
}

/** Covers the screen while something runs, so that nothing can be pressed or left. */
export function useCoverWhile(isRunning: boolean) {
  const setIsCovered = useBuyFlowStore((state) => state.setShowFullscreenLoadingSpinner);
  useEffect(() => {
    if (!isRunning) return undefined;
    setIsCovered(true);
    return () => setIsCovered(false);
  }, [isRunning, setIsCovered]);
}

function openDialogAbout({ is, suggestedAddress }: AddressDecision) {
  const { setData } = useAddressStore.getState();
  if (is === 'unanswered') {
    // The server couldn't be asked: the dialog says so, and what an earlier check said is removed.
    const addressDialogType = AddressDialogType.ErrorDialog;
    return setData({ addressDialogType, suggestedAddress, addressInvalid: false });
  }
  const addressDialogType = is === 'confirmed' ? AddressDialogType.None : is;
  return setData({ addressDialogType, suggestedAddress, addressInvalid: is === 'error' });
}

/** Tells the business which addresses aren't taken as they are entered. */
function useTellAddressIssue() {
  const sendEvent = useEventStream();
  const flowId = useBuyFlowStore((state) => state.flowId);
  const path = usePathname();

  return (
    original: InsuredAddress,
    outcome: ScrubOutcome,
    { is: type, suggestedAddress }: AddressDecision,
  ) => {
    if (type === 'unanswered') return;
    void sendEvent({
      eventName: 'renters_insurance_address_scrub_issues',
      eventData: {
        description: outcome?.extendedStatuses ?? '',
        flow_id: flowId,
        original_address: JSON.stringify(original),
        schema_name: parseBuyFlowSchema(path),
        type,
        suggested_address: suggestedAddress && JSON.stringify(suggestedAddress),
      },
    });
  };
}
