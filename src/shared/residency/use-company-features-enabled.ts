import { useEffect } from 'react';
import { graphql } from '@/shared/api/graphql';
import { isProblem, readAnswer } from '@/shared/api/read-answer';
import { useQuery } from '@/shared/api/use-query';
import { useResidencyId } from '@/shared/session/session-hooks';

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
  const [result] = useQuery({
    query: companySettingQuery,
    variables: { residencyId: useResidencyId() },
  });
  const residency = result.data?.residency;
  const company = residency?.__typename === 'Residency' ? residency.companySetting : undefined;
  const answer = readAnswer(result, company, 'CompanySetting');

  useEffect(() => {
    if (answer.is === 'fetching' || answer.is === 'payload') return;
    if (answer.is === 'error') console.error('Error fetching company settings', answer.error);
    else if (isProblem(residency)) {
      const { __typename: type, message } = residency;
      console.warn(`Received problem ${type}, with message: ${message}`);
    } else if (answer.is === 'problem') {
      console.warn(`Received problem ${answer.problem.__typename}`);
    } else console.warn('Not fetching but no data or error');
    // oxlint-disable-next-line react/exhaustive-deps -- The reading is a new object each time.
  }, [answer.is, residency]);

  return {
    fetching: result.fetching,
    featureSettings:
      answer.is === 'payload'
        ? {
            maintenanceEnabled: answer.payload.enableOnlineWorkOrders,
            rentersInsuranceEnabled: answer.payload.rentersInsuranceEnabled,
          }
        : null,
  };
}
