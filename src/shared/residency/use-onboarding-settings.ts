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

/** The property's rules for the move-in: whether it offers a concierge for the utilities. */
export function useOnboardingSettings() {
  const { data } = useHomeAnswer(ResidentOnboardingSettingsQuery, { inParts: true });
  const settings = data?.residentOnboardingSettings;
  return {
    /** The server has answered, if only that it can't tell. */
    isAnswered: data !== undefined,
    conciergeEnabled:
      settings?.__typename === 'ResidentOnboardingSettings' && settings.conciergeEnabled,
  };
}
