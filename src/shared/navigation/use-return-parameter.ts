import { useIsFocused, useNavigation, useRoute } from 'expo-router';
import { useEffect, useEffectEvent } from 'react';

/**
 * Hears a word that the resident's way back to this screen brings, as in "/onboarding?leaseCanceled=true",
 * and takes it off the address: it is for the home that is selected now, and for this one visit. Where
 * only one word is awaited, others stay.
 */
export function useReturnParameter(name: string, hear: () => void, awaited?: string) {
  const navigation = useNavigation();
  const isFocused = useIsFocused();
  const params = useRoute().params as { [name: string]: unknown } | undefined;
  const value = params?.[name];
  const isSaid = awaited ? value === awaited : Boolean(value) && value !== 'false';

  const onReturn = useEffectEvent(() => {
    hear();
    navigation.setParams({ [name]: undefined } as never);
  });
  useEffect(() => {
    if (isFocused && isSaid) onReturn();
  }, [isFocused, isSaid]);
}
