import { useIsFocused } from 'expo-router';
import { createContext, use, useMemo, type ReactNode } from 'react';
import { useFormState } from 'react-hook-form';
import { graphql } from '@/shared/api/graphql';
import { ProblemError } from '@/shared/api/read-answer';
import { useAnswer } from '@/shared/api/use-answer';
import { useWhen } from '@/shared/hooks/use-when';
import { useResidencyId } from '@/shared/session/session-hooks';
import { useAnsweredSince } from '../../coverage/use-answered-since';
import { useBuyFlowStore } from '../buy-flow-store';
import { useBuyFlowForm, useBuyFlowValue } from '../flow/buy-flow-form';
import { BuyFlowErrorSource, readErrorData } from '../flow/error-event';
import {
  useCreateBuyFlowErrorEvent,
  useErrorPageFor,
} from '../flow/use-create-buy-flow-error-event';
import { ProductInfoSchema, type ProductInfo } from '../offer-schemas';
import {
  isSameCoverageList,
  rejectCoveragesMatching,
  selectPackageWithCoverages,
} from './coverage-selectors';
import { OutOfReachNotice } from './out-of-reach-notice';
import { NothingSold } from './nothing-sold';
import { useCurrentCoverageList } from '../flow/use-current-coverage-list';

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

type Offer = {
  product: ProductInfo | null;
  /** Why nothing is sold for this home, in the server's words. */
  refusal?: string;
};

const OfferContext = createContext<Offer>({ product: null });

/** What can be bought for the insured home; null until known. */
export const useProductInfo = () => use(OfferContext).product;
export const useProductRefusal = () => use(OfferContext).refusal;

type ProductInfoProviderProps = {
  children: ReactNode;
  /** The screens show the refusal themselves. Otherwise a page with a link to the address replaces them. */
  saysRefusal?: boolean;
};

/** Loads what can be bought in the state of the insured address. */
export function ProductInfoProvider({ children, saysRefusal = false }: ProductInfoProviderProps) {
  const { control } = useBuyFlowForm();
  const state = useBuyFlowValue('property.address.state') ?? '';
  const { errors } = useFormState({ control, name: 'property.address.state' });
  const isFocused = useIsFocused();
  const { data, failure, latestFailure, ...answer } = useAnswer({
    query: productInfoQuery,
    variables: { id: state, residencyId: useResidencyId() },
    pause: !isFocused || errors.property?.address?.state !== undefined,
    requestPolicy: 'cache-and-network',
  });
  const isOutdated = useRenewOffer(answer);
  const setOutOfReach = useBuyFlowStore((state) => state.setOutOfReach);
  const isLost = latestFailure !== undefined && !(latestFailure instanceof ProblemError);
  useWhen(isOutdated && isLost, setOutOfReach);
  const offered = data?.rentersInsuranceProductInfo;
  // After midnight, only the latest answer says whether anything is still sold.
  const reason = isOutdated ? latestFailure : failure;
  const refusal = useRefusal(offered?.coveragePackages.length === 0 ? withoutWords() : reason);
  useErrorPageFor(refusal ? undefined : failure, BuyFlowErrorSource.ProductInfo, 'product info');
  const offer = useMemo(
    () => ({ product: offered && !refusal ? ProductInfoSchema.parse(offered) : null, refusal }),
    [offered, refusal],
  );
  return (
    <OfferContext value={offer}>
      {refusal && !saysRefusal ? <NothingSold reason={refusal} /> : children}
      {isFocused && <OutOfReachNotice />}
    </OfferContext>
  );
}

/** The server offers no packages, and gives no reason. */
const withoutWords = () => new ProblemError({ __typename: 'GenericProblem' });

/**
 * After midnight, asks again what is offered. Gives true until that is answered, and nothing has a price
 * meanwhile.
 */
function useRenewOffer(answer: Parameters<typeof useAnsweredSince>[1]) {
  const isOutdated = useBuyFlowStore((state) => state.isOfferOutdated);
  const setOutdated = useBuyFlowStore((state) => state.setOfferOutdated);
  const isFocused = useIsFocused();
  const isRenewed = useAnsweredSince(isOutdated && isFocused, answer);
  useWhen(isRenewed, () => setOutdated(false));
  return isOutdated;
}

/** Why nothing is sold, if so. Each reason is reported to the business once, not at each refresh. */
function useRefusal(failure: Error | undefined) {
  const tellError = useCreateBuyFlowErrorEvent();
  const data = failure instanceof ProblemError ? readErrorData(failure) : undefined;
  const reason = data?.message;
  useWhen(reason, () => data && tellError(BuyFlowErrorSource.ProductInfo, data));
  return reason;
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
