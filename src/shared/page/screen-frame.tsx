import { useIsFocused, useNavigation, useRoute } from 'expo-router';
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
  const [home, setHome] = useState('');

  const [first] = navigation.getState()?.routes ?? [];
  const isFirst = first?.key === route.key;
  // Tabs stay where they are: the screens in them have frames of their own.
  const holdsScreens = isFirst && first.state !== undefined;
  const isOthers = home !== '' && selected !== '' && home !== selected && !holdsScreens;
  // The first screen is gone for a moment before it starts anew, so that nothing of it is left.
  const isNext = selected !== '' && home !== selected && (home === '' || isFirst);
  useEffect(() => {
    if (!isNext) return undefined;
    // A link may name its home, which is selected only when the link's screen is there.
    const timer = setTimeout(() => setHome(selected));
    return () => clearTimeout(timer);
  }, [isNext, selected]);

  const isDue = isOthers && !isFirst && isFocused;
  useEffect(() => {
    // Whatever lies between this screen and the first one was opened for the former home too.
    const target = navigation.getState()?.key;
    if (isDue) navigation.dispatch({ type: 'POP_TO_TOP', target });
  }, [isDue, navigation]);
  return { isOthers };
}
