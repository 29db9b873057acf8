import { useGlobalSearchParams, useIsFocused, useRouter } from 'expo-router';
import { useWhen } from '@/shared/hooks/use-when';

/**
 * Hears of the request that the resident has just sent, once: its id comes as "newId" in the address of a
 * tab, which then loses it.
 */
export function useNewId(hear: (id: string) => void) {
  const router = useRouter();
  const isFocused = useIsFocused();
  const { newId } = useGlobalSearchParams<{ newId?: string }>();

  useWhen(isFocused && newId, (id) => {
    hear(id);
    router.setParams({ newId: undefined });
  });
}
