/*
 * Looks up the portfolio name for the residency id it is given, not for the selected home. A
 * failure is returned and not thrown, so a screen can do without the name.
 */
import { graphql } from '@/shared/api/graphql';
import { ProblemError } from '@/shared/api/read-answer';
import { useAnswer } from '@/shared/api/use-answer';
import { useWhen } from '@/shared/hooks/use-when';
import { Datadog } from '@/shared/monitoring/datadog';

export const portfolioNameQuery = graphql(`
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
  const { data, failure, isLoading } = useAnswer({
    query: portfolioNameQuery,
    variables: { residencyId },
    orThrow: false,
  });
  // Passes the problem itself as the condition, so the callback receives its type and message.
  // Other failures are not logged here; they only reach the caller as `error`.
  useWhen(failure instanceof ProblemError && failure.problem, ({ __typename: type, message }) =>
    Datadog.logError(`Received problem ${type} when fetching portfolio name`, { message }),
  );

  const portfolioName = data?.propertyContactInfo.portfolioName ?? null;
  // Spreading a falsy `failure` adds nothing, so without one the `error` key is absent.
  return { fetching: isLoading, portfolioName, ...(failure && { error: failure }) };
}
