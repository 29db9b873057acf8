import { graphql } from '@/shared/api/graphql';
import { useAnswer } from '@/shared/api/use-answer';
import { useResidencyId } from '@/shared/session/session-hooks';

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
  const { data, isLoading } = useAnswer({
    query: ResidentOnboardingSettingsQuery,
    variables: { residencyId: useResidencyId() },
  });
  const settings = data?.residentOnboardingSettings;
  return {
    /** Only until the first try has ended: when it fails, the defaults below count. */
    isLoading,
    conciergeEnabled: settings?.conciergeEnabled ?? false,
    obligatedUtilitiesRequired: settings?.obligatedUtilitiesRequired ?? true,
  };
}
