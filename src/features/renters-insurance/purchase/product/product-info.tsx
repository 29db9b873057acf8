import { useIsFocused } from 'expo-router';
import { createContext, use, useMemo, type ReactNode } from 'react';
import { useFormState, useWatch } from 'react-hook-form';
import { graphql } from '@/shared/api/graphql';
import { useAnswer } from '@/shared/api/use-answer';
import { RentersInsuranceError } from '@/shared/errors/errors';
import { useResidencyId } from '@/shared/session/session-hooks';
import { useBuyFlowForm } from '../flow/buy-flow-form';
import { BuyFlowErrorSource } from '../flow/error-event';
import { useErrorPageFor } from '../flow/use-create-buy-flow-error-event';
import { ProductInfoSchema, type ProductInfo } from '../offer-schemas';
import {
  isSameCoverageList,
  rejectCoveragesMatching,
  selectPackageWithCoverages,
} from './coverage-selectors';
import { useCurrentCoverageList } from './use-current-coverage-list';

const productInfoQuery = graphql(`
  query RentersInsuranceProductInfoContext($id: ID!, $residencyId: ID!) {
    rentersInsuranceProductInfo(id: $id, residencyId: $residencyId) {
      __typename
      ... on RentersInsuranceProblem {
        message
      }
      ... on RentersInsuranceProductInfo {
        coveragePackages {
          allOtherPerils
          badge
          coverageList {
            amount
            name
            type
          }
          id
          lossOfUse
          name
          theft
          windOrHail
        }
        earliestStartDate
        latestStartDate
        roommatesCountMax
        id
      }
    }
  }
`);

const ProductInfoContext = createContext<ProductInfo | null>(null);

/** What can be bought for the insured home; null until known. */
export const useProductInfo = () => use(ProductInfoContext);

/** Loads what can be bought in the state of the insured address. */
export function ProductInfoProvider({ children }: { children: ReactNode }) {
  const { control } = useBuyFlowForm();
  const state = useWatch({ control, name: 'property.address.state' }) ?? '';
  const { errors } = useFormState({ control, name: 'property.address.state' });
  const isFocused = useIsFocused();
  const { data, failure } = useAnswer({
    query: productInfoQuery,
    variables: { id: state, residencyId: useResidencyId() },
    pause: !isFocused || errors.property?.address?.state !== undefined,
    requestPolicy: 'cache-and-network',
  });
  useErrorPageFor(failure, BuyFlowErrorSource.ProductInfo, 'product info');
  const answer = data?.rentersInsuranceProductInfo;
  const product = useMemo(() => (answer ? ProductInfoSchema.parse(answer) : null), [answer]);
  if (product?.coveragePackages.length === 0) {
    throw new RentersInsuranceError('renters insurance product info has no packages');
  }
  return <ProductInfoContext value={product}>{children}</ProductInfoContext>;
}

/** The package that is chosen; null until the product is known. */
export function useCurrentCoveragePackage() {
  const product = useProductInfo();
  const [coverages] = useCurrentCoverageList();
  return product && selectPackageWithCoverages(product.coveragePackages, coverages);
}

/** The packages that differ from the chosen one in nothing but this coverage. */
export function useCoveragePackagesForName(name: string) {
  const [coverages] = useCurrentCoverageList();
  const others = rejectCoveragesMatching(coverages, { name });
  return (useProductInfo()?.coveragePackages ?? []).filter(({ coverageList }) =>
    isSameCoverageList(rejectCoveragesMatching(coverageList, { name }), others),
  );
}
