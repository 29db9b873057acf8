import { graphql } from '@/shared/api/graphql';
import { needsState } from '@/shared/localization/countries';
import { sendMutation, type Sending } from '@/shared/outbox/sending';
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
  { moveOutDate, moveOutReason, forwardingAddress, ...answers }: MoveOutForm,
  { hasDetails }: { hasDetails: boolean },
) {
  const { address2, state, ...address } = forwardingAddress;
  // Who has chosen a state, and then another country, can't empty the state again.
  const hasState = state && needsState(address.country);
  return {
    ...(hasDetails && { desiredMoveOutDate: noonOf(moveOutDate), moveOutReason }),
    ...(address.address1 && {
      forwardingAddress: { ...address, ...(address2 && { address2 }), ...(hasState && { state }) },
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
 * A home has one notice: when the resident sends it again, it takes the place of the first. Only the e-mail
 * and the manager can tell whether that has arrived.
 */
export const noticeSending: Sending<MoveOutNotice, unknown> = {
  name: 'move-out-notice',
  async send(moveOutNotice, api) {
    const input = { residencyId: api.residencyId, moveOutNotice };
    const outcome = await sendMutation(
      api,
      submitMoveOutNoticeMutation,
      { input },
      'MoveOutNoticeResult',
    );
    const isTaken = outcome.is !== 'arrived' || outcome.answer.success;
    return isTaken ? outcome : { is: 'refused', error: new Error('The notice was not taken') };
  },
};
