import { useAnswer } from '@/shared/api/use-answer';
import type { HearthlaneBaseError } from '@/shared/errors/errors';
import { useResidencyId } from '@/shared/session/session-hooks';
import { OnboardingUtilitiesQuery } from './documents';

type Options = { orThrow?: new (message: string) => HearthlaneBaseError };

/** The utilities that the property manager designates for the selected home. */
export function useUtilityProviders(options?: Options) {
  const { data, ...answer } = useAnswer({
    query: OnboardingUtilitiesQuery,
    variables: { residencyId: useResidencyId() },
    ...options,
  });
  return { utilities: data?.residentUtilityProviders, ...answer };
}
