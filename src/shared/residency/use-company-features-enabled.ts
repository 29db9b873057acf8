/*
 * Asks the API for the selected home's company setting and turns it into two booleans for the
 * screens. Trouble can come in two shapes: `useHomeAnswer` reports a failure, or the answer
 * arrives and only its nested setting is a ServiceUnavailableProblem. `__typename` tells the
 * setting from the problem, so at most one of `settings` and `problem` is defined, and callers get
 * both kinds of trouble in the one `failure` field.
 */
import { useEffect } from 'react';
import { graphql } from '@/shared/api/graphql';
import { ProblemError } from '@/shared/api/read-answer';
import { useHomeAnswer } from '@/shared/session/use-home-answer';

export const companySettingQuery = graphql(`
  query getResidency($residencyId: ID!) {
    residency(residencyId: $residencyId) {
      __typename
      ... on Residency {
        id
        companySetting {
          __typename
          ... on CompanySetting {
            __typename
            id
            enableOnlineWorkOrders
            rentersInsuranceEnabled
          }
          ... on ServiceUnavailableProblem {
            __typename
          }
        }
      }
      ... on Problem {
        __typename
        message
      }
    }
  }
`);

/** What the management company has switched on; null until known, and when it can't be told. */
export function useCompanyFeaturesEnabled() {
  const { data, failure, isLoading, refresh } = useHomeAnswer(companySettingQuery);
  const company = data?.residency.companySetting;
  const settings = company?.__typename === 'CompanySetting' ? company : undefined;
  const problem = company?.__typename === 'ServiceUnavailableProblem' ? company : undefined;
  // Runs when the failure or the problem changes, not at each render, so a lasting one is logged
  // once.
  useEffect(() => {
    if (failure instanceof ProblemError) console.warn(failure.message);
    else if (failure) console.error('Error fetching company settings', failure);
    if (problem) console.warn(`Received problem ${problem.__typename}`);
  }, [failure, problem]);

  return {
    fetching: isLoading,
    failure: failure ?? problem,
    refresh,
    featureSettings: settings
      ? {
          maintenanceEnabled: settings.enableOnlineWorkOrders,
          rentersInsuranceEnabled: settings.rentersInsuranceEnabled,
        }
      : null,
  };
}
