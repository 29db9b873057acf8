import { graphql } from '@/shared/api/graphql';
import { readOutcome, type Sending } from '@/shared/outbox/sending';
import type { Edited } from '../editor/use-editor';

export const createPhoneNumber = graphql(`
  mutation CreatePhoneNumber($input: CreatePhoneNumberInput!) {
    createPhoneNumber(input: $input) {
      __typename
      ... on PhoneNumber {
        number
      }
      ... on Problem {
        message
      }
    }
  }
`);

/** Adds a number, or replaces the one that is there. */
export const phoneNumberSaving: Sending<Edited<{ number: string }>, unknown> = {
  name: 'phone-number',
  isCorrection: true,
  async send({ residencyId, values: { number } }, { client }) {
    const input = { residencyId, number };
    const result = await client.mutation(createPhoneNumber, { input }).toPromise();
    return readOutcome(result, result.data?.createPhoneNumber, 'PhoneNumber');
  },
};
