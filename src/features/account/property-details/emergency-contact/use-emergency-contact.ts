import type { ResultOf } from 'gql.tada';
import { useEffect } from 'react';
import { graphql } from '@/shared/api/graphql';
import { ProblemError } from '@/shared/api/read-answer';
import { useAnswer } from '@/shared/api/use-answer';
import { Datadog } from '@/shared/monitoring/datadog';

/** All that the app reads of a contact, also of one that it has just saved. */
export const EmergencyContactFragment = graphql(`
  fragment EmergencyContactFragment on EmergencyContact {
    id
    address
    name
    relationship
    email
    phoneNumber
  }
`);

export type EmergencyContact = ResultOf<typeof EmergencyContactFragment>;

export const emergencyContactQuery = graphql(
  `
    query getEmergencyContact($residencyId: ID!) {
      emergencyContact(residencyId: $residencyId) {
        __typename
        ...EmergencyContactFragment
        ... on Problem {
          message
        }
      }
    }
  `,
  [EmergencyContactFragment],
);

/** Whom to call for a home. Where nobody is named yet, the record may be there and empty. */
export function useEmergencyContact(residencyId: string) {
  const answer = useAnswer({
    query: emergencyContactQuery,
    variables: { residencyId },
    orThrow: false,
  });
  const { data, failure } = answer;
  useEffect(() => {
    if (failure instanceof ProblemError) {
      Datadog.logError('Problem fetching emergency contact', { message: failure.problem.message });
    } else if (failure) {
      Datadog.logError('Error fetching emergency contact', {
        graphQlError: failure.graphQLErrors[0]?.message ?? null,
        networkError: failure.networkError?.message,
        message: failure.message,
      });
    }
  }, [failure]);
  return { ...answer, emergencyContact: data?.emergencyContact };
}
