import { useEffect } from 'react';
import { graphql } from '@/shared/api/graphql';
import { useHomeAnswer } from '@/shared/session/use-home-answer';
import { useBuyFlowStore } from '../purchase/buy-flow-store';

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

/** Loads the agency's licence text for the sheet that shows it. No screen fails for want of it. */
export function useLicenseInfo() {
  const { licenseInfo, setLicenseInfo } = useBuyFlowStore();
  const { data } = useHomeAnswer(licenseInfoQuery, {
    pause: licenseInfo !== undefined,
    orThrow: false,
  });
  const text = data?.rentersInsuranceLicenseInfo.text;
  useEffect(() => {
    if (licenseInfo === undefined && text !== undefined) setLicenseInfo(text);
  }, [licenseInfo, text, setLicenseInfo]);
}
