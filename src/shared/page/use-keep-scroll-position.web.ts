import { useIsFocused } from 'expo-router';
import { useDeferredValue, useState } from 'react';

/**
 * Behind another page a browser gives a list no room, and all its rows move to the top. So they are
 * measured again before the list is seen, and until then it stays as high as it was: the browser would
 * forget how far it was scrolled.
 */
export function useKeepScrollPosition() {
  const isFocused = useIsFocused();
  const isMeasured = useDeferredValue(isFocused) && isFocused;
  const [height, setHeight] = useState(0);
  return {
    extraData: isFocused,
    onContentSizeChange: (_width: number, newHeight: number) => {
      if (isMeasured) setHeight(newHeight);
    },
    contentContainerStyle: { minHeight: isMeasured ? undefined : height },
  };
}
