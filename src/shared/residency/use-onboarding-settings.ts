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

/** How the property wants the selected home to be moved into. What it doesn't say is taken strictly. */
export function useOnboardingSettings() {
  const { data, isLoading } = useAnswer({
    query: ResidentOnboardingSettingsQuery,
    variables: { residencyId: useResidencyId() },
  });
  const settings = data?.residentOnboardingSettings;
  return {
    /** Until there is an answer, or the first try has failed: nobody is kept waiting for the next. */
    isLoading,
    conciergeEnabled: settings?.conciergeEnabled ?? false,
    obligatedUtilitiesRequired: settings?.obligatedUtilitiesRequired ?? true,
  };
}
