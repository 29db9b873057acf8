import { useHomeAnswer } from '@/shared/session/use-home-answer';
import { OnboardingUtilitiesQuery } from './documents';

/** The utilities that the property manager designates for the selected home. */
export function useUtilityProviders() {
  const { data, ...answer } = useHomeAnswer(OnboardingUtilitiesQuery);
  return { utilities: data?.residentUtilityProviders, ...answer };
}
