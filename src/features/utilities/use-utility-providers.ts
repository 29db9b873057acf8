import type { HearthlaneBaseError } from '@/shared/errors/errors';
import { useHomeAnswer } from '@/shared/session/use-home-answer';
import { OnboardingUtilitiesQuery } from './documents';

type Options = { orThrow?: new (message: string) => HearthlaneBaseError };

/** The utilities that the property manager designates for the selected home. */
export function useUtilityProviders(options?: Options) {
  const { data, ...answer } = useHomeAnswer(OnboardingUtilitiesQuery, options);
  return { utilities: data?.residentUtilityProviders, ...answer };
}
