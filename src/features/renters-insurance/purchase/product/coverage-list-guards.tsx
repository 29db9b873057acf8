import { useRouter } from 'expo-router';
import { useCallback, type ReactNode } from 'react';
import { LoadingSpinner } from '@/shared/page/loading-spinner';
import { useFocusEffect } from '@/shared/navigation/use-focus-effect';
import { routeOf } from '../wizard/steps';
import { isSameCoverageList } from './coverage-selectors';
import { useReplaceUnsold } from './automatic-changes';
import { useProductInfo } from './product-info';
import { useCurrentCoverageList } from './use-current-coverage-list';

type GuardProps = { children: ReactNode };
type InvalidPolicyCoverageListProps = GuardProps & {
  /** Called while the screen is in front. Keep it the same between renders. */
  onInvalid: () => void;
};

/** Shows a screen only while the chosen coverages are on offer. */
export function InvalidPolicyCoverageList({ children, onInvalid }: InvalidPolicyCoverageListProps) {
  const product = useProductInfo();
  const [coverages] = useCurrentCoverageList();
  const isInvalid =
    product?.coveragePackages.every(
      ({ coverageList }) => !isSameCoverageList(coverageList, coverages),
    ) ?? false;

  useFocusEffect(
    useCallback(() => {
      if (isInvalid) onInvalid();
    }, [isInvalid, onInvalid]),
  );
  if (!product) return <LoadingSpinner />;
  return isInvalid ? null : children;
}

/** Chooses the first package in place of one that is gone. */
export function UpdateInvalidPolicyCoverageList({ children }: GuardProps) {
  const first = useProductInfo()?.coveragePackages[0];
  const replace = useReplaceUnsold();
  const update = useCallback(() => {
    if (first) replace(first.coverageList);
  }, [first, replace]);
  return <InvalidPolicyCoverageList onInvalid={update}>{children}</InvalidPolicyCoverageList>;
}

/** Leads back to where coverages are chosen. */
export function RedirectInvalidPolicyCoverageList({ children }: GuardProps) {
  const router = useRouter();
  const redirect = useCallback(() => router.dismissTo(routeOf('coverage-details')), [router]);
  return <InvalidPolicyCoverageList onInvalid={redirect}>{children}</InvalidPolicyCoverageList>;
}
