import { graphql } from '@/shared/api/graphql';
import { readOrThrow } from '@/shared/api/read-answer';
import { useQuery } from '@/shared/api/use-query';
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
  const [result, reexecuteQuery] = useQuery({ query: residenciesQuery, variables: {} });
  const { fetching, stale } = result;
  const answer = readOrThrow(result, result.data?.residencies, 'Residencies');
  return { fetching, residencies: answer?.residencies ?? null, reexecuteQuery, stale };
}
