import { useIsFocused, useRouter } from 'expo-router';
import { useCallback, useLayoutEffect, type PropsWithChildren } from 'react';
import { useBuyFlowStore } from '../buy-flow-store';
import { useBuyFlowForm, useBuyFlowValue } from '../flow/buy-flow-form';
import { routeOf } from '../flow/steps';
import { useProductInfo } from './product-info';
import { PurchaseGuard, type GuardProps } from './purchase-guard';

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

/** Shows a screen only while a policy may start on the chosen day. */
export function InvalidPolicyEffectiveDate(guard: GuardProps) {
  const earliest = useEarliestStartDate();
  const latest = useLatestStartDate();
  const isKnown = earliest !== '' && latest !== '';
  const day = useBuyFlowValue('policy.effectiveDate');
  // Compared here, because the form validates a moment later, when prices would already be asked for. Only
  // in front, because a screen behind the one where a date is typed shouldn't react to half of it.
  const isInvalid = useIsFocused() && (day < earliest || latest < day);
  return <PurchaseGuard {...guard} isInvalid={isKnown ? isInvalid : undefined} />;
}

/** Chooses the first possible day in place of one that is past. */
export function UpdateInvalidPolicyEffectiveDate({ children }: PropsWithChildren) {
  const { setValue } = useBuyFlowForm();
  const earliest = useProductInfo()?.earliestStartDate;
  const update = useCallback(() => {
    if (earliest) setValue('policy.effectiveDate', earliest, { shouldValidate: true });
  }, [earliest, setValue]);
  return <InvalidPolicyEffectiveDate onInvalid={update}>{children}</InvalidPolicyEffectiveDate>;
}

/** Leads back to where the day is chosen. */
export function RedirectInvalidPolicyEffectiveDate({ children }: PropsWithChildren) {
  const router = useRouter();
  const redirect = useCallback(() => router.dismissTo(routeOf('coverage-date')), [router]);
  return <InvalidPolicyEffectiveDate onInvalid={redirect}>{children}</InvalidPolicyEffectiveDate>;
}
