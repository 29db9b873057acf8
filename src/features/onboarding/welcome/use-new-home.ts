import { graphql } from '@/shared/api/graphql';
import { OnboardingError } from '@/shared/errors/errors';
import { streetAddress } from '@/shared/localization/address-formatters';
import { useFormatter } from '@/shared/localization/use-formatter';
import { useHomeAnswer } from '@/shared/session/use-home-answer';

const PortfolioAndResidencyInfo = graphql(`
  query PortfolioAndResidencyInfo($residencyId: ID!) {
    residency(residencyId: $residencyId) {
      __typename
      ... on Residency {
        id
        unitAddress {
          __typename
          ... on Address {
            address1
            address2
          }
        }
      }
      ... on Problem {
        message
      }
    }
    propertyContactInfo(residencyId: $residencyId) {
      __typename
      ... on PropertyContactInfo {
        id
        portfolioName
      }
    }
  }
`);

/** Where the resident moves in. Without its name, the home is still theirs. */
export function useNewHome() {
  const formatStreet = useFormatter(streetAddress);
  const { data, failure, isLoading } = useHomeAnswer(PortfolioAndResidencyInfo, { inParts: true });
  const { residency, propertyContactInfo: contact } = data ?? {};
  if (failure && !residency) throw new OnboardingError(failure.message, { cause: failure });
  if (residency && residency.__typename !== 'Residency') throw new Error(residency.message);

  const address = residency?.unitAddress;
  const name = contact?.__typename === 'PropertyContactInfo' ? contact.portfolioName : undefined;
  return {
    isLoading,
    address: address?.__typename === 'Address' ? formatStreet(address, false) : '',
    portfolioName: name ?? '',
  };
}
