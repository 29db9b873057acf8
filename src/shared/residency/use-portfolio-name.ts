import { useEffect } from 'react';
import { graphql } from '@/shared/api/graphql';
import { readAnswer } from '@/shared/api/read-answer';
import { useQuery } from '@/shared/api/use-query';
import { Datadog } from '@/shared/monitoring/datadog';

const portfolioNameQuery = graphql(`
  query getPortfolioName($residencyId: ID!) {
    propertyContactInfo(residencyId: $residencyId) {
      __typename
      ... on PropertyContactInfo {
        id
        portfolioName
      }
      ... on Problem {
        message
      }
    }
  }
`);

type PortfolioName = { fetching: boolean; portfolioName: string | null; error?: Error };

/** The name under which the property is managed. */
export function usePortfolioName(residencyId: string): PortfolioName {
  const [result] = useQuery({ query: portfolioNameQuery, variables: { residencyId } });
  const answer = readAnswer(result, result.data?.propertyContactInfo, 'PropertyContactInfo', [
    'fetching',
    'payload',
    'problem',
    'error',
  ]);
  const problem = answer.is === 'problem' ? answer.problem : undefined;
  useEffect(() => {
    if (!problem) return;
    const { __typename: type, message } = problem;
    Datadog.logError(`Received problem ${type} when fetching portfolio name`, { message });
  }, [problem]);

  const { fetching } = result;
  switch (answer.is) {
    case 'payload':
      return { fetching, portfolioName: answer.payload.portfolioName };
    case 'problem':
      return { fetching, portfolioName: null, error: new Error(answer.problem.message) };
    case 'error':
      return { fetching, portfolioName: null, error: answer.error };
    default:
      return { fetching, portfolioName: null };
  }
}
