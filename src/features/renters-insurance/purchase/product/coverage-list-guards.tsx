import { useRouter } from 'expo-router';
import { useCallback, type PropsWithChildren } from 'react';
import { routeOf } from '../flow/steps';
import { isSameCoverageList } from './coverage-selectors';
import { useReplaceUnsold } from './use-replace-unsold';
import { useProductInfo } from './product-info';
import { PurchaseGuard, type GuardProps } from './purchase-guard';
import { useCurrentCoverageList } from '../flow/use-current-coverage-list';

/** Shows a screen only while the chosen coverages are on offer. */
export function InvalidPolicyCoverageList(guard: GuardProps) {
  const product = useProductInfo();
  const [coverages] = useCurrentCoverageList();
  const isInvalid = product?.coveragePackages.every(
    ({ coverageList }) => !isSameCoverageList(coverageList, coverages),
  );
  return <PurchaseGuard {...guard} isInvalid={isInvalid} />;
}

/** Chooses the first package in place of one that is gone. */
export function UpdateInvalidPolicyCoverageList({ children }: PropsWithChildren) {
  const first = useProductInfo()?.coveragePackages[0];
  const replace = useReplaceUnsold();
  const update = useCallback(() => {
    if (first) replace(first.coverageList);
  }, [first, replace]);
  return <InvalidPolicyCoverageList onInvalid={update}>{children}</InvalidPolicyCoverageList>;
}

/** Leads back to where coverages are chosen. */
export function RedirectInvalidPolicyCoverageList({ children }: PropsWithChildren) {
  const router = useRouter();
  const redirect = useCallback(() => router.dismissTo(routeOf('coverage-details')), [router]);
  return <InvalidPolicyCoverageList onInvalid={redirect}>{children}</InvalidPolicyCoverageList>;
}
