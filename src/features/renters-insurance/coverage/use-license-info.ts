import { graphql } from '@/shared/api/graphql';
import { useHomeAnswer } from '@/shared/session/use-home-answer';

const licenseInfoQuery = graphql(`
  query RentersInsuranceLicenseInfo($residencyId: ID!) {
    rentersInsuranceLicenseInfo(residencyId: $residencyId) {
      __typename
      ... on RentersInsuranceLicenseInfo {
        id
        text
      }
    }
  }
`);

/**
 * The agency's licence text. The line that opens its sheet asks for it too, so that the sheet has it at once.
 * No screen fails for want of it.
 */
export const useLicenseInfo = () => useHomeAnswer(licenseInfoQuery, { orThrow: false });
