import {
  useGlobalSearchParams,
  useIsFocused,
  useNavigation,
  useRoute,
  useSegments,
} from 'expo-router';
import { useEffect, useState, type ReactNode } from 'react';
import { ScreenAnswersContext } from '@/shared/api/screen-answers';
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
  const isChanging = useIsLinkChoosingHome();
  const [home, setHome] = useState('');

  const isFirst = navigation.getState()?.routes[0]?.key === route.key;
  const isSettled = selected !== '' && !isChanging;
  const isOthers = home !== '' && selected !== '' && home !== selected;
  // The first screen is gone for a moment before it starts anew, so that nothing of it is left.
  const isNext = isSettled && (home === '' || (isOthers && isFirst));
  useEffect(() => {
    // oxlint-disable-next-line react/set-state-in-effect -- The render without it is the point.
    if (isNext) setHome(selected);
  }, [isNext, selected]);

  const isDue = isOthers && !isFirst && isFocused;
  useEffect(() => {
    // Whatever lies between this screen and the first one was opened for the former home too.
    const target = navigation.getState()?.key;
    if (isDue) navigation.dispatch({ type: 'POP_TO_TOP', target });
  }, [isDue, navigation]);
  return { isOthers };
}

/** A link may name its home: the screen that it opens belongs to that one, once it is selected. */
function useIsLinkChoosingHome() {
  const { residencyId } = useGlobalSearchParams();
  const isInPath = (useSegments() as string[]).includes('[residencyId]');
  return residencyId !== undefined && !isInPath;
}
