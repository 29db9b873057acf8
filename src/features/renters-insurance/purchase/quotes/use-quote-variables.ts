import { useResidencyId } from '@/shared/session/session-hooks';
import { useBuyFlowStore } from '../buy-flow-store';
import { useBuyFlowValue } from '../flow/buy-flow-form';
import { toAddress } from '../flow/saved-answers';
import { selectRoommatesIncludedInPolicy } from '../product/coverage-selectors';
import { useProductInfo } from '../product/product-info';
import { useFieldsAreInvalid } from '../flow/use-fields-are-invalid';
import type { QuoteVariables } from './ask-for-quotes';

const inputs = ['property.address', 'policy.effectiveDate', 'policyholder.roommates'] as const;

/** The variables for the quotes; undefined while something is missing. They are the same for all packages. */
export function useQuoteVariables(): QuoteVariables | undefined {
  const product = useProductInfo();
  const residencyId = useResidencyId();
  const [home, effectiveDate, roommates] = useBuyFlowValue(inputs);
  const isInvalid = useFieldsAreInvalid([...inputs]);
  const isOutdated = useBuyFlowStore((state) => state.isOfferOutdated);
  const address = toAddress(home);
  if (!product || isOutdated || !address || isInvalid) return undefined;

  const numberOfRoommates = selectRoommatesIncludedInPolicy(roommates ?? []).length;
  return {
    input: {
      address,
      policies: product.coveragePackages.map(({ coverageList }) => ({
        coverageList,
        effectiveDate,
        numberOfRoommates,
      })),
      residencyId,
    },
  };
}
