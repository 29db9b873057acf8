import { useIsFocused } from 'expo-router';
import { useLayoutEffect } from 'react';
import { useBuyFlowStore } from '../buy-flow-store';
import { useBuyFlowForm } from '../flow/buy-flow-form';
import { useProductInfo } from './product-info';

/** The first and the last day on which a policy may start, yyyy-MM-dd; "" until known. */
export function useStartDates() {
  const { earliestStartDate: earliest = '', latestStartDate: latest = '' } = useProductInfo() ?? {};
  const setStartDates = useBuyFlowStore((state) => state.setStartDates);
  const { trigger } = useBuyFlowForm();
  const isFocused = useIsFocused();
  // The form checks the start against those in the store. A layout effect, so that it runs before prices are
  // asked for: a new earliest start would remove them.
  useLayoutEffect(() => {
    if (!earliest || !isFocused) return;
    setStartDates(earliest, latest);
    void trigger('policy.effectiveDate');
  }, [earliest, latest, isFocused, setStartDates, trigger]);
  return { earliest, latest, isKnown: earliest !== '' && latest !== '' };
}
