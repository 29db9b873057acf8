import { useCallback } from 'react';
import { useClient } from 'urql';
import { graphql } from '@/shared/api/graphql';
import { readOutcome } from '@/shared/outbox/sending';
import { useResidencyId } from '@/shared/session/session-hooks';
import { BuyFlowErrorSource, readErrorData } from '../flow/error-event';
import { toAddress } from '../flow/saved-answers';
import { useCreateBuyFlowErrorEvent } from '../flow/use-create-buy-flow-error-event';
import type { InsuredAddress } from '../form-schemas';
import type { ScrubOutcome } from './validate-address-from-scrub';

const scrubAddressMutation = graphql(`
  mutation ScrubAddress($input: RentersInsuranceScrubAddressInput!) {
    rentersInsuranceScrubAddress(input: $input) {
      __typename
      ... on RentersInsuranceProblem {
        message
        description
      }
      ... on RentersInsuranceScrubAddressResponse {
        valid
        address {
          address1
          address2
          city
          state
          postalCode
        }
        extendedStatuses {
          code
          description
        }
      }
    }
  }
`);

/** Asks the server about an address. It never fails: see `ScrubOutcome`. */
export function useScrubAddress() {
  const client = useClient();
  const residencyId = useResidencyId();
  const tellError = useCreateBuyFlowErrorEvent();

  return useCallback(
    async (address: InsuredAddress): Promise<ScrubOutcome> => {
      const input = { address: toAddress(address) as InsuredAddress, residencyId };
      const result = await client.mutation(scrubAddressMutation, { input }).toPromise();
      const answer = result.data?.rentersInsuranceScrubAddress;
      const outcome = readOutcome(result, answer, 'RentersInsuranceScrubAddressResponse');
      if (outcome.is === 'arrived') return outcome.answer;
      void tellError(BuyFlowErrorSource.ScrubAddress, readErrorData(outcome.error));
      return outcome.is === 'refused' ? null : undefined;
    },
    [client, residencyId, tellError],
  );
}
