import type { ResultOf } from 'gql.tada';
import { useEffect } from 'react';
import { graphql } from '@/shared/api/graphql';
import { ProblemError } from '@/shared/api/read-answer';
import { useAnswer } from '@/shared/api/use-answer';
import { HearthlaneBaseError } from '@/shared/errors/errors';
import { Datadog } from '@/shared/monitoring/datadog';
import { useHomeAnswer } from '@/shared/session/use-home-answer';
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

export type Residency = ResultOf<typeof ResidencyFragment>;

type Options = {
  /** With false, a failure leaves the residency null, in place of the error page. */
  orThrow?: boolean;
};

/** The residency of the selected home, null until loaded. A failure reaches the error boundary. */
export function useResidency({ orThrow = true }: Options = {}) {
  const { data, isLoading } = useHomeAnswer(residencyQuery, {
    orThrow: orThrow ? HearthlaneBaseError : undefined,
  });
  return { fetching: isLoading, residency: data?.residency ?? null };
}

/** A residency by its id, always asked of the server too. A failure is returned, never thrown. */
export function useFetchResidency(residencyId: string) {
  const answer = useAnswer({
    query: residencyQuery,
    variables: { residencyId },
    requestPolicy: 'cache-and-network',
    orThrow: false,
  });
  const { failure } = answer;
  useEffect(() => {
    if (failure instanceof ProblemError) {
      const { __typename: type, message } = failure.problem;
      Datadog.logError(`Received problem ${type} when fetching residency with id ${residencyId}`, {
        message,
      });
    } else if (failure) {
      Datadog.logError(`Error fetching residency with id ${residencyId}`, {
        graphQlError: failure.graphQLErrors[0]?.message ?? null,
        networkError: failure.networkError?.message,
        message: failure.message,
      });
    }
  }, [failure, residencyId]);

  return {
    fetching: answer.isLoading,
    residency: answer.data?.residency ?? null,
    isAsking: answer.isAsking,
    error: answer.data ? null : failure,
    reexecute: answer.refresh,
  };
}
