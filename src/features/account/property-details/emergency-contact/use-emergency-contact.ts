import { useEffect } from 'react';
import { graphql } from '@/shared/api/graphql';
import { ProblemError } from '@/shared/api/read-answer';
import { useAnswer } from '@/shared/api/use-answer';
import { Datadog } from '@/shared/monitoring/datadog';

export const emergencyContactQuery = graphql(`
  query getEmergencyContact($residencyId: ID!) {
    emergencyContact(residencyId: $residencyId) {
      __typename
      ... on EmergencyContact {
        id
        address
        name
        relationship
        email
        phoneNumber
      }
      ... on Problem {
        message
      }
    }
  }
`);

/** Whom to call for a home. Where nobody is named yet, the record is there and empty. */
export function useEmergencyContact(residencyId: string) {
  const { data, failure, isLoading, refresh } = useAnswer({
    query: emergencyContactQuery,
    variables: { residencyId },
    orThrow: false,
  });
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
  return {
    fetching: isLoading,
    emergencyContact: data?.emergencyContact ?? null,
    error: failure ?? null,
    reexecute: refresh,
  };
}
