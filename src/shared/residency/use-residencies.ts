/*
 * Loads the whole list of residencies with a query that takes no variables, and renames the parts
 * of the answer for its callers. Since `orThrow` is given an error class, the result has no error
 * field.
 */
import { graphql } from '@/shared/api/graphql';
import { useAnswer } from '@/shared/api/use-answer';
import { HearthlaneBaseError } from '@/shared/errors/errors';
import { ResidencyFragment } from './residency-fragment';

export const residenciesQuery = graphql(
  `
    query Residencies {
      residencies {
        __typename
        ... on Residencies {
          residencies {
            ...ResidencyFragment
          }
        }
        ... on Problem {
          message
        }
      }
    }
  `,
  [ResidencyFragment],
);

/** Every residency of the resident, null until loaded. A failure reaches the error boundary. */
export function useResidencies() {
  const answer = useAnswer({
    query: residenciesQuery,
    variables: {},
    orThrow: HearthlaneBaseError,
  });
  // A resident without homes gets an empty list; null stands only for data that is not there.
  return {
    fetching: answer.isLoading,
    isAsking: answer.isAsking,
    residencies: answer.data?.residencies.residencies ?? null,
    reexecuteQuery: answer.refresh,
    stale: !answer.isCurrent,
  };
}
