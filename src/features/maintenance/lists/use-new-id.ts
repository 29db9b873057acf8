import { useGlobalSearchParams, useIsFocused, useRouter } from 'expo-router';
import { useRef } from 'react';
import { useWhen } from '@/shared/hooks/use-when';

/**
 * Hears of the request that the resident has just sent, once: its id comes as "newId" in the address of a
 * tab, which then loses it.
 */
export function useNewId(hear: ((id: string) => void) | undefined) {
  const router = useRouter();
  const isFocused = useIsFocused();
  const { newId } = useGlobalSearchParams<{ newId?: string }>();
  const heard = useRef<string>(undefined);

  useWhen(isFocused && hear && newId, (id) => {
    // When the app was started on the page above, the address has it again at the next change of screen.
    if (id !== heard.current) hear?.(id);
    heard.current = id;
    router.setParams({ newId: undefined });
  });
}
