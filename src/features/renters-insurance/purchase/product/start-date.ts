import { useIsFocused } from 'expo-router';
import { useLayoutEffect } from 'react';
import { useBuyFlowStore } from '../buy-flow-store';
import { useBuyFlowForm } from '../flow/buy-flow-form';
import { useProductInfo } from './product-info';

// The form checks the start date against the first and last day in the store, which come from here.

function useStartDateBound(day = '', store: (day: string) => void) {
  const { trigger } = useBuyFlowForm();
  const isFocused = useIsFocused();
  // A layout effect, so that it runs before prices are asked for: a new earliest start would remove them.
  useLayoutEffect(() => {
    if (!day || !isFocused) return;
    store(day);
    void trigger('policy.effectiveDate');
  }, [day, isFocused, store, trigger]);
  return day;
}

/** The first day on which a policy may start, yyyy-MM-dd; "" until known. */
export const useEarliestStartDate = () =>
  useStartDateBound(
    useProductInfo()?.earliestStartDate,
    useBuyFlowStore((state) => state.setEarliestStartDate),
  );

export const useLatestStartDate = () =>
  useStartDateBound(
    useProductInfo()?.latestStartDate,
    useBuyFlowStore((state) => state.setLatestStartDate),
  );
