import { useGlobalSearchParams, useIsFocused, useNavigation, useRoute } from 'expo-router';
import { useNavigationState } from 'expo-router/build/react-navigation/core/useNavigationState';
import { useEffect, useState, type ReactNode } from 'react';
import { ScreenAnswersContext } from '@/shared/api/screen-answers';
import { AuthContext } from '@/shared/session/auth-context';
import { currentUnitSelector } from '@/shared/session/selectors';
import { useResidencyId } from '@/shared/session/session-hooks';
import { ErrorPageBoundary } from './error-page-boundary';

/**
 * What every screen of a home has around it. It belongs to the home for which it was opened: when the
 * resident chooses another, it closes, and the first screen of its stack starts anew. An error replaces
 * this screen alone. What it has asked the API is asked for again when it is pulled down.
 */
export function ScreenFrame({ children }: { children: ReactNode }) {
  const isFocused = useIsFocused();
  const { isOthers } = useOwnHome(isFocused);
  const [answers] = useState(() => new Set<() => Promise<unknown>>());
  return (
    <ScreenAnswersContext value={answers}>
      {!isOthers && <ErrorPageBoundary isFocused={isFocused}>{children}</ErrorPageBoundary>}
    </ScreenAnswersContext>
  );
}

function useOwnHome(isFocused: boolean) {
  const navigation = useNavigation();
  const route = useRoute();
  const selected = useResidencyId();
  const [home, setHome] = useState('');

  const { routes } = useNavigationState((state) => state);
  const isFirst = routes[0]?.key === route.key;
  const stays = useIsAskedForByLink(isFocused) || isFirst;
  // Tabs, too, stay where they are: the screens in them have frames of their own.
  const holdsScreens = routes.some(({ key, state }) => key === route.key && state !== undefined);
  const isForOther = home !== '' && selected !== '' && home !== selected;
  const isOthers = isForOther && !(stays && holdsScreens);
  // A screen that stays is gone for a moment before it starts anew, so that nothing of it is left.
  const isNext = selected !== '' && (home === '' || (isForOther && stays));
  useEffect(() => {
    if (!isNext) return undefined;
    // A link may name its home, which is selected only when the link's screen is there.
    const timer = setTimeout(() => setHome(selected));
    return () => clearTimeout(timer);
  }, [isNext, selected]);

  const isDue = isOthers && !stays && isFocused;
  useEffect(() => {
    // Whatever lies between this screen and the first one was opened for the former home too.
    const target = navigation.getState()?.key;
    if (isDue) navigation.dispatch({ type: 'POP_TO_TOP', target });
  }, [isDue, navigation]);
  return { isOthers };
}

/** A link may lead to a screen that is open for another home: then it is that screen that goes on. */
function useIsAskedForByLink(isFocused: boolean) {
  const selected = AuthContext.useSelector((snapshot) => currentUnitSelector(snapshot)?.uuid);
  const [askedFor, setAskedFor] = useState<string>();
  const linked = useGlobalSearchParams().residencyId;
  const isAsked = isFocused && linked !== undefined && linked === selected;
  // The parameter leaves the address before the screen has started anew.
  if (isAsked && askedFor !== selected) setAskedFor(selected);
  return selected !== undefined && askedFor === selected;
}
