import { useIsFocused, useRouter } from 'expo-router';
import { useCallback, useLayoutEffect, type ReactNode } from 'react';
import { useWatch } from 'react-hook-form';
import { useFocusEffect } from '@/shared/navigation/use-focus-effect';
import { LoadingSpinner } from '@/shared/page/loading-spinner';
import { useBuyFlowStore } from '../buy-flow-store';
import { useBuyFlowForm } from '../flow/buy-flow-form';
import { routeOf } from '../wizard/steps';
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
  // Compared here, because the form validates a moment later, when prices would already be asked for. Only
  // in front, because a screen behind the one where a date is typed shouldn't react to half of it.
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
