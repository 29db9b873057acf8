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

/** The property's rules for the move-in. Without an answer, the utilities have to be set up. */
export function useOnboardingSettings() {
  const { data, isLoading } = useHomeAnswer(ResidentOnboardingSettingsQuery);
  const settings = data?.residentOnboardingSettings;
  return {
    /** Only until the first try has ended: when it fails, the defaults below count. */
    isLoading,
    conciergeEnabled: settings?.conciergeEnabled ?? false,
    obligatedUtilitiesRequired: settings?.obligatedUtilitiesRequired ?? true,
  };
}
