import { useEffect } from 'react';
import { graphql } from '@/shared/api/graphql';
import { readAnswer, readOrThrow } from '@/shared/api/read-answer';
import { useQuery } from '@/shared/api/use-query';
import { Datadog } from '@/shared/monitoring/datadog';
import { useResidencyId } from '@/shared/session/session-hooks';
import { ResidencyFragment } from './residency-fragment';

export const residencyQuery = graphql(
  `
    query GetResidency($residencyId: ID!) {
      residency(residencyId: $residencyId) {
        __typename
        ... on Residency {
          ...ResidencyFragment
        }
        ... on Problem {
          message
        }
      }
    }
  `,
  [ResidencyFragment],
);

/** The residency of the selected home, null until loaded. A failure reaches the error boundary. */
export function useResidency() {
  const [result] = useQuery({
    query: residencyQuery,
    variables: { residencyId: useResidencyId() },
    requestPolicy: 'cache-first',
  });
  const residency = readOrThrow(result, result.data?.residency, 'Residency');
  return { fetching: result.fetching, residency };
}

/** A residency by its id, always asked of the server too. A failure is returned, never thrown. */
export function useFetchResidency(residencyId: string) {
  const [result, reexecute] = useQuery({
    query: residencyQuery,
    variables: { residencyId },
    requestPolicy: 'cache-and-network',
  });
  const answer = readAnswer(result, result.data?.residency, 'Residency', [
    'payload',
    'problem',
    'error',
  ]);
  const problem = answer.is === 'problem' ? answer.problem : undefined;
  const failure = answer.is === 'error' ? answer.error : undefined;
  useEffect(() => {
    if (problem) {
      const { __typename: type, message } = problem;
      Datadog.logError(`Received problem ${type} when fetching residency with id ${residencyId}`, {
        message,
      });
    }
    if (failure) {
      Datadog.logError(`Error fetching residency with id ${residencyId}`, {
        graphQlError: failure.graphQLErrors[0]?.message ?? null,
        networkError: failure.networkError?.message,
        message: failure.message,
      });
    }
  }, [problem, failure, residencyId]);

  return {
    fetching: result.fetching,
    residency: answer.is === 'payload' ? answer.payload : null,
    error: answer.is === 'payload' ? null : problem ? new Error(problem.message) : failure,
    reexecute,
  };
}
