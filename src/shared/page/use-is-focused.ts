import { useFocusEffect } from 'expo-router';
import { useCallback, useState } from 'react';

/** Whether the calling screen has focus: false until the router has said so. */
export const useIsFocused = () => {
  const [isFocused, setIsFocused] = useState(false);
  useFocusEffect(
    useCallback(() => {
      setIsFocused(true);
      return () => setIsFocused(false);
    }, []),
  );
  return isFocused;
};
