import { useIsFocused, useRouter } from 'expo-router';
import { useCallback, useLayoutEffect, type ReactNode } from 'react';
import { useWatch } from 'react-hook-form';
import { useFocusEffect } from '@/shared/navigation/use-focus-effect';
import { LoadingSpinner } from '@/shared/page/loading-spinner';
import { useBuyFlowStore } from '../buy-flow-store';
import { useBuyFlowForm } from '../flow/buy-flow-form';
import { routeOf } from '../wizard/steps';
import { useProductInfo } from './product-info';

// A start date is checked against the days that the product allows, which the store hands to the form.

function useStartDateBound(day = '', store: (day: string) => void) {
  const { trigger } = useBuyFlowForm();
  const isFocused = useIsFocused();
  // Before the screen asks for prices: another earliest start would take them away again.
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

type GuardProps = { children: ReactNode };
type InvalidPolicyEffectiveDateProps = GuardProps & {
  /** Called while the screen is in front. Keep it the same between renders. */
  onInvalid: () => void;
};

/** Shows a screen only while a policy may start on the chosen day. */
export function InvalidPolicyEffectiveDate({
  children,
  onInvalid,
}: InvalidPolicyEffectiveDateProps) {
  const earliest = useEarliestStartDate();
  const latest = useLatestStartDate();
  const isKnown = earliest !== '' && latest !== '';
  const day = useWatch({ control: useBuyFlowForm().control, name: 'policy.effectiveDate' });
  // The form checks the day a moment later: meanwhile, the screen would already ask for its prices.
  // Behind the step where a day is being typed, a screen stays as it was left.
  const isInvalid = useIsFocused() && isKnown && (day < earliest || latest < day);

  useFocusEffect(
    useCallback(() => {
      if (isInvalid) onInvalid();
    }, [isInvalid, onInvalid]),
  );
  if (!isKnown) return <LoadingSpinner />;
  return isInvalid ? null : children;
}

/** Chooses the first possible day in place of one that is past. */
export function UpdateInvalidPolicyEffectiveDate({ children }: GuardProps) {
  const { setValue } = useBuyFlowForm();
  const earliest = useProductInfo()?.earliestStartDate;
  const update = useCallback(() => {
    if (earliest) setValue('policy.effectiveDate', earliest, { shouldValidate: true });
  }, [earliest, setValue]);
  return <InvalidPolicyEffectiveDate onInvalid={update}>{children}</InvalidPolicyEffectiveDate>;
}

/** Leads back to where the day is chosen. */
export function RedirectInvalidPolicyEffectiveDate({ children }: GuardProps) {
  const router = useRouter();
  const redirect = useCallback(() => router.dismissTo(routeOf('coverage-date')), [router]);
  return <InvalidPolicyEffectiveDate onInvalid={redirect}>{children}</InvalidPolicyEffectiveDate>;
}
