import { graphql } from '@/shared/api/graphql';
import { useHomeAnswer } from '@/shared/session/use-home-answer';

export const ResidentOnboardingSettingsQuery = graphql(`
  query ResidentOnboardingSettingsQuery($residencyId: ID!) {
    residentOnboardingSettings(residencyId: $residencyId) {
      __typename
      ... on ResidentOnboardingSettings {
        conciergeEnabled
        obligatedUtilitiesRequired
      }
    }
  }
`);

/** The property's rules for the move-in. */
export function useOnboardingSettings() {
  const { data, isLoading } = useHomeAnswer(ResidentOnboardingSettingsQuery);
  const settings = data?.residentOnboardingSettings;
  return {
    /** Only until the first try has ended: when it fails, there is no concierge. */
    isLoading,
    conciergeEnabled: settings?.conciergeEnabled ?? false,
  };
}
