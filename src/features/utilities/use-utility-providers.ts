import { isProblem, ProblemError } from '@/shared/api/read-answer';
import { useHomeAnswer } from '@/shared/session/use-home-answer';
import { OnboardingUtilitiesQuery } from './documents';

/** The utilities that the property manager designates for the selected home, and what a concierge does. */
export function useUtilityProviders() {
  const { data, failure, refresh } = useHomeAnswer(OnboardingUtilitiesQuery, { inParts: true });
  const { residentUtilityProviders: answer, residentOnboardingSettings: settings } = data ?? {};
  const problem = isProblem(answer) ? new ProblemError(answer) : undefined;
  return {
    utilities: isProblem(answer) ? undefined : answer,
    conciergeEnabled:
      settings?.__typename === 'ResidentOnboardingSettings' && settings.conciergeEnabled,
    call: data?.scheduledConciergeCall,
    failure: problem ?? failure,
    refresh,
  };
}
