import { useIsFocused, useNavigation, useRoute } from 'expo-router';
import { useWhen } from '@/shared/hooks/use-when';

/**
 * Calls `hear` when the resident comes back with this parameter, as in "/onboarding?leaseCanceled=true", and
 * takes it off the address, because it is for the selected home and this one visit. With `awaited`, only that
 * value counts.
 */
export function useReturnParameter(name: string, hear: () => void, awaited?: string) {
  const navigation = useNavigation();
  const isFocused = useIsFocused();
  const params = useRoute().params as { [name: string]: unknown } | undefined;
  const value = params?.[name];
  const isSaid = awaited ? value === awaited : Boolean(value) && value !== 'false';

  useWhen(isFocused && isSaid, () => {
    hear();
    navigation.setParams({ [name]: undefined } as never);
  });
}
