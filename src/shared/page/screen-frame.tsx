import { useTapGuard } from 'design-system';
import { useGlobalSearchParams, useIsFocused, useNavigation, useRoute } from 'expo-router';
import { useNavigationState } from 'expo-router/react-navigation';
import { use, useEffect, useState, type ReactNode } from 'react';
import { createOutdatedAnswers, OutdatedAnswersContext } from '@/shared/api/outdated-answers';
import { useTimeout } from '@/shared/hooks/use-timeout';
import { AuthContext } from '@/shared/session/auth-context';
import { currentUnitSelector } from '@/shared/session/selectors';
import { useResidencyId } from '@/shared/session/session-hooks';
import { ErrorPageBoundary } from './error-page-boundary';
import { usePageContext } from './page-context';

/**
 * Stands around every screen. A screen belongs to the home for which it was opened: when the resident chooses
 * another home, it closes, and the first screen of its stack starts anew. An error page takes the place of
 * this screen alone.
 */
export function ScreenFrame({ children }: { children: ReactNode }) {
  const isFocused = useIsFocused();
  // The steps within a page are pages to whoever taps.
  useTapGuard(isFocused);
  const { isOthers } = useOwnHome(isFocused);
  const { isPage } = usePageContext();
  const around = use(OutdatedAnswersContext);
  // The page of this screen, which says what is outdated, may lie around it.
  const [outdated] = useState(() => (isPage && around) || createOutdatedAnswers());
  return (
    <OutdatedAnswersContext value={outdated}>
      {!isOthers && <ErrorPageBoundary isFocused={isFocused}>{children}</ErrorPageBoundary>}
    </OutdatedAnswersContext>
  );
}

function useOwnHome(isFocused: boolean) {
  const navigation = useNavigation();
  const route = useRoute();
  const selected = useResidencyId();
  const [home, setHome] = useState(selected);

  const { routes } = useNavigationState((state) => state);
  const isFirst = routes[0]?.key === route.key;
  const stays = useIsAskedForByLink(isFocused) || isFirst;
  // A screen that holds tabs stays open, because each tab's screen has a frame of its own.
  const holdsScreens = routes.some(({ key, state }) => key === route.key && state !== undefined);
  const isForOther = home !== '' && selected !== '' && home !== selected;
  const isOthers = isForOther && !(stays && holdsScreens);
  // A screen that stays is removed for a moment and drawn anew, so that nothing of the former home is left in
  // it.
  const isNext = selected !== '' && (home === '' || (isForOther && stays));
  useTimeout(() => setHome(selected), isNext ? 0 : undefined, selected);

  const isDue = isOthers && !stays && isFocused;
  useEffect(() => {
    // The screens between this one and the first were opened for the former home too, so they close with it.
    const target = navigation.getState()?.key;
    if (isDue) navigation.dispatch({ type: 'POP_TO_TOP', target });
  }, [isDue, navigation]);
  return { isOthers };
}

/**
 * Whether a link for the selected home has led here. Then this screen stays, although it was opened for
 * another home.
 */
function useIsAskedForByLink(isFocused: boolean) {
  const selected = AuthContext.useSelector((snapshot) => currentUnitSelector(snapshot)?.uuid);
  const [askedFor, setAskedFor] = useState<string>();
  const linked = useGlobalSearchParams().residencyId;
  const isAsked = isFocused && linked !== undefined && linked === selected;
  // The parameter is taken out of the address before the screen has started anew, so it is remembered here.
  if (isAsked && askedFor !== selected) setAskedFor(selected);
  return selected !== undefined && askedFor === selected;
}
