import { useIsFocused } from 'expo-router';
import { useEffect } from 'react';
import { useSingleRun } from '@/shared/hooks/use-single-run';
import { useCoverWhile } from '../address/use-address-check';
import { useScrubAddress } from '../address/use-scrub-address';
import { useBuyFlowForm, useBuyFlowValue } from '../flow/buy-flow-form';
import { getAddressSchema } from '../form-schemas';

/**
 * Checks the address of the lease when the purchase opens. The result shows as a badge, and the resident
 * deals with it in the form for the address. Without an answer, it is checked again at the next focus.
 */
export function useCheckAddressOnce() {
  const { getValues, setValue } = useBuyFlowForm();
  const [address, scrubResult] = useBuyFlowValue(['property.address', 'scrubResult']);
  const isFocused = useIsFocused();
  const scrubAddress = useScrubAddress();
  const { run, isRunning } = useSingleRun(async () => {
    const asked = JSON.stringify(address);
    const outcome = await scrubAddress(address);
    const isUnchanged = JSON.stringify(getValues('property.address')) === asked;
    if (outcome !== undefined && isUnchanged) setValue('scrubResult', outcome);
  });
  useCoverWhile(isRunning);

  const isDue =
    scrubResult === undefined &&
    address?.verified === false &&
    getAddressSchema().safeParse(address).success;
  useEffect(() => {
    if (isFocused && isDue) void run();
  }, [isFocused, isDue, run]);
}
