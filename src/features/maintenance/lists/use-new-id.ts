import { useGlobalSearchParams, useIsFocused, useRouter } from 'expo-router';
import { useEffect, useEffectEvent } from 'react';

/**
 * Hears of the request that the resident has just sent, once: its id comes as "newId" in the address of a
 * tab, which then loses it.
 */
export function useNewId(hear: (id: string) => void) {
  const router = useRouter();
  const isFocused = useIsFocused();
  const { newId } = useGlobalSearchParams<{ newId?: string }>();

  const onReturn = useEffectEvent((id: string) => {
    hear(id);
    router.setParams({ newId: undefined });
  });
  useEffect(() => {
    if (isFocused && newId) onReturn(newId);
  }, [isFocused, newId]);
}
