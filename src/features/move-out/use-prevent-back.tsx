import { useScreenOptions } from 'design-system';
import { useMemo, useState } from 'react';
import { useFocusEffect } from '@/shared/navigation/use-focus-effect';
import { onBackKey } from '@/shared/platform/back-key';
import { BrowserBackButton } from '@/shared/platform/browser-back-button';

/** Lets nobody leave the screen while something is on its way to the server. */
export function usePreventBack() {
  const [isBlocked, setIsBlocked] = useState(false);
  useScreenOptions(
    'body',
    useMemo(
      () => (isBlocked ? { gestureEnabled: false, headerLeft: () => null } : {}),
      [isBlocked],
    ),
  );
  // Only while this screen is in front: a page that a notification has opened above it can be left.
  useFocusEffect(() => {
    if (!isBlocked) return undefined;
    const stopHearing = onBackKey(() => {});
    const backButton = new BrowserBackButton();
    backButton.prevent();
    return () => {
      stopHearing();
      backButton.restore();
    };
  }, [isBlocked]);

  const preventBack = async <Result,>(task: () => Promise<Result>) => {
    setIsBlocked(true);
    try {
      return await task();
    } finally {
      setIsBlocked(false);
    }
  };
  return { preventBack };
}
