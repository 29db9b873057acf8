import { graphql } from '@/shared/api/graphql';
import { sendMutation, type Sending } from '@/shared/outbox/sending';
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
  isIdempotent: true,
  send: ({ residencyId, values: { number } }, api) =>
    sendMutation(api, createPhoneNumber, { input: { residencyId, number } }, 'PhoneNumber'),
};
