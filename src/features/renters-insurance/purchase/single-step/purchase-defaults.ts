import { useEffect } from 'react';
import { writeDate } from '@/shared/localization/write-date';
import { Datadog } from '@/shared/monitoring/datadog';
import { useFeatures } from '@/shared/residency/use-features';
import { useOccupancyAnswer } from '../../coverage/use-occupancy-coverage';
import { useBuyFlowForm, useBuyFlowValue } from '../flow/buy-flow-form';
import type { Roommate } from '../form-schemas';
import { isSameCoverageList } from '../product/coverage-selectors';
import { getDefaultCoveragePackage } from '../product/default-package';
import { useProductInfo } from '../product/product-info';
import { useStartDates } from '../product/use-start-dates';
import { useCurrentCoverageList } from '../flow/use-current-coverage-list';
import { usePropertyType } from '../product/use-property-type';
import { PaymentPlan } from '../purchase-names';

// What is bought when a resident changes nothing.

/** The package that is proposed for this home. The product may lack it. */
export function useDefaultPackage() {
  const product = useProductInfo();
  const propertyType = usePropertyType();
  const isPlusOffered = useFeatures(['renters_insurance_single_step_buy_flow_wardella_plus']).data
    ?.renters_insurance_single_step_buy_flow_wardella_plus;
  const name = getDefaultCoveragePackage(propertyType, isPlusOffered);
  const item = product?.coveragePackages.find((offered) => offered.name === name);
  const isMissing = product !== null && !item;

  useEffect(() => {
    if (!isMissing) return;
    const availablePackages = product.coveragePackages.map((offered) => offered.name);
    Datadog.logError(`[Single-Step] ${name} package not found`, {
      propertyType,
      availablePackages,
    });
  }, [isMissing, name, product, propertyType]);
  return { item, isMissing };
}

/**
 * Chooses the proposed package when none is chosen, and when the chosen one isn't sold any more, as after a
 * move to another state. Any other choice stays.
 */
export function useFillCoverageList() {
  const product = useProductInfo();
  const { item, isMissing } = useDefaultPackage();
  const [coverages, replace] = useCurrentCoverageList();
  const isEmpty = coverages.length === 0;
  // Only an exact match counts: a part of a package would get the price of the whole.
  const isSold =
    product?.coveragePackages.some(({ coverageList }) =>
      isSameCoverageList(coverageList, coverages),
    ) ?? false;

  useEffect(() => {
    if (product && !isSold && (item || !isEmpty)) replace(item?.coverageList ?? []);
  }, [product, isSold, item, isEmpty, replace]);
  return { isFilled: isSold, isPackageMissing: isMissing && isEmpty };
}

/** The move-in, or today for those who live there already. */
const proposeStartDate = (moveInDate: string | null | undefined, today = writeDate(new Date())) =>
  moveInDate && moveInDate > today ? moveInDate : today;

/** Replaces a start date on which no policy can start with the nearest possible one. */
function useFillStartDate() {
  const { setValue } = useBuyFlowForm();
  const day = useBuyFlowValue('policy.effectiveDate');
  const { coverage } = useOccupancyAnswer({ orThrow: false });
  const { earliest, latest, isKnown } = useStartDates();
  const wanted = day || proposeStartDate(coverage?.moveInDate);
  const notLate = wanted < latest ? wanted : latest;
  const possible = notLate > earliest ? notLate : earliest;
  const isFilled = isKnown && possible === day;
  useEffect(() => {
    if (isKnown && !isFilled) setValue('policy.effectiveDate', possible, { shouldValidate: true });
  }, [isKnown, isFilled, possible, setValue]);
  return { earliest, latest, isFilled };
}

/** Everybody in the lease is covered, until the resident changes that. */
export const fillInclusion = (roommates: readonly Roommate[] | null | undefined) =>
  (roommates ?? []).map((roommate) => ({
    ...roommate,
    includedInPolicy: roommate.includedInPolicy ?? Boolean(roommate.tenantId),
  }));

/** Fills in people, payment plan and start date, so that the offer shows the price that will be charged. */
export function useFillPriceFacts() {
  const { setValue } = useBuyFlowForm();
  const [roommates, plan] = useBuyFlowValue(['policyholder.roommates', 'policy.paymentPlan']);
  const isOpen = roommates?.some(({ includedInPolicy }) => includedInPolicy == null) ?? false;
  useEffect(() => {
    if (isOpen) setValue('policyholder.roommates', fillInclusion(roommates));
    if (!plan) setValue('policy.paymentPlan', PaymentPlan.Monthly);
  }, [isOpen, roommates, plan, setValue]);

  const { isFilled, ...bounds } = useFillStartDate();
  return { ...bounds, isFilled: isFilled && !isOpen };
}

/** Fills in all that nobody has chosen. */
export function useFillPurchase() {
  const { isFilled, isPackageMissing } = useFillCoverageList();
  const { isFilled: hasFacts } = useFillPriceFacts();
  return { isFilled: hasFacts && (isFilled || isPackageMissing), isPackageMissing };
}
