import type { Client } from '@urql/core';
import { graphql } from '@/shared/api/graphql';
import { ProblemError, readAnswer } from '@/shared/api/read-answer';
import type { MoveOutForm } from './move-out-form-schema';

const submitMoveOutNoticeMutation = graphql(`
  mutation submitMoveOutNotice($input: SubmitMoveOutNoticeInput!) {
    submitMoveOutNotice(input: $input) {
      __typename
      ... on MoveOutNoticeResult {
        success
      }
      ... on Problem {
        message
      }
    }
  }
`);

export type MoveOutNotice = ReturnType<typeof writeNotice>;

/** What the review shows, and what is sent. */
export function writeNotice(
  { moveOutDate, moveOutReason, ...answers }: MoveOutForm,
  { hasDetails }: { hasDetails: boolean },
) {
  const { address1, address2, city, state, postalCode, country } = answers.forwardingAddress;
  return {
    ...(hasDetails && {
      desiredMoveOutDate: noonOf(moveOutDate),
      moveOutReason: moveOutReason.trim(),
    }),
    ...(address1.trim() && {
      forwardingAddress: {
        address1: address1.trim(),
        ...(address2.trim() && { address2: address2.trim() }),
        city: city.trim(),
        ...(state && { state }),
        postalCode: postalCode.trim(),
        country,
      },
    }),
    ...(answers.sdrBankAccountId && {
      sdrBankAccountId: answers.sdrBankAccountId,
      existingAccount: answers.isSdrBankAccountNew,
    }),
  };
}

/** Wherever in America that moment is read, it is the same day. */
const noonOf = (day: Date) =>
  new Date(Date.UTC(day.getFullYear(), day.getMonth(), day.getDate(), 12)).toISOString();

/**
 * Throws when the server isn't known to have it. A home has one notice: when the resident sends it again
 * after a lost answer, it takes the place of the first.
 */
export async function submitMoveOutNotice(
  client: Client,
  input: { residencyId: string; moveOutNotice: MoveOutNotice },
) {
  const { data, error } = await client.mutation(submitMoveOutNoticeMutation, { input }).toPromise();
  const reading = readAnswer({ error }, data?.submitMoveOutNotice, 'MoveOutNoticeResult');
  if (reading.is === 'payload' && reading.payload.success) return;
  if (reading.is === 'problem') throw new ProblemError(reading.problem);
  throw error ?? new Error('The notice was not taken');
}
