import type { Client } from '@urql/core';
import { graphql } from '@/shared/api/graphql';
import { Datadog } from '@/shared/monitoring/datadog';
import { sendMutation } from '@/shared/outbox/sending';

const CreateBesteggEnrollment = graphql(`
  mutation CreateBesteggEnrollment($input: CreateBesteggEnrollmentInput!) {
    createBesteggEnrollment(input: $input) {
      __typename
      ... on BesteggEnrollmentQueryType {
        token
      }
      ... on Problem {
        message
      }
    }
  }
`);

/** Gives the token that opens the lender's pages, if the API has one for this home. */
export async function createEnrollment(client: Client, residencyId: string) {
  const outcome = await sendMutation(
    { client },
    CreateBesteggEnrollment,
    { input: { residencyId } },
    'BesteggEnrollmentQueryType',
  );
  if (outcome.is === 'arrived') return outcome.answer.token;
  const { error } = outcome;
  if (outcome.is === 'refused') {
    Datadog.logError('CreateBestEggEnrollment Mutation Problem', { message: error.message });
  } else {
    Datadog.logError('CreateBestEggEnrollment Mutation Error', { error });
  }
  return undefined;
}
