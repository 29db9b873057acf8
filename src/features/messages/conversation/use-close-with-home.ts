import { useIsFocused, useLocalSearchParams, useNavigation } from 'expo-router';
import { useEffect, useState } from 'react';
import { useResidencyId } from '@/shared/session/session-hooks';

/**
 * A conversation belongs to one home. It closes when the resident changes to another, and says until
 * then that there is nothing to show.
 */
export function useCloseWithHome(): { isClosing: boolean } {
  const navigation = useNavigation();
  const isFocused = useIsFocused();
  const selected = useResidencyId();
  // A link may name its home, and changes to that as it opens.
  const isChanging = useLocalSearchParams().residencyId !== undefined;
  const [home, setHome] = useState('');
  if (!home && selected && !isChanging) setHome(selected);

  const isClosing = home !== '' && selected !== '' && home !== selected;
  const isDue = isClosing && isFocused;
  useEffect(() => {
    if (isDue && navigation.canGoBack()) navigation.goBack();
  }, [isDue, navigation]);
  return { isClosing };
}
