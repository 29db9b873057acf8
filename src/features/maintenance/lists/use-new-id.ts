import { useGlobalSearchParams, useIsFocused, useNavigation, useRoute } from 'expo-router';
import { CommonActions } from 'expo-router/react-navigation';
import { useEffect, useEffectEvent } from 'react';

/**
 * Hears of the request that the resident has just sent, once: its id comes as "newId" in the address, which
 * then loses it. That address is of a tab. Only the router knows the tab, and nobody draws it, so it can't be
 * told to change: the address goes back to that of the lists.
 */
export function useNewId(hear: (id: string) => void) {
  const navigation = useNavigation();
  const { key } = useRoute();
  const isFocused = useIsFocused();
  const { newId } = useGlobalSearchParams<{ newId?: string }>();

  const onReturn = useEffectEvent((id: string) => {
    hear(id);
    const stack = navigation.getState()!;
    const routes = stack.routes.map((route) =>
      route.key === key ? { ...route, params: undefined, state: undefined } : route,
    );
    navigation.dispatch(CommonActions.reset({ ...stack, routes }));
  });
  useEffect(() => {
    if (isFocused && newId) onReturn(newId);
  }, [isFocused, newId]);
}
