import { useIsFocused, useRouter, type Href } from 'expo-router';
import { useRef, useState } from 'react';

/** Opens a screen once, however often its button is pressed. Pass `isDisabled` to the button. */
export function useSafeNavigation() {
  const router = useRouter();
  const isFocused = useIsFocused();
  const lastPush = useRef(-Infinity);
  const [isDisabled, setIsDisabled] = useState(false);
  if (isDisabled && !isFocused) setIsDisabled(false);

  const safeNavigateTo = (href: Href) => {
    const now = Date.now();
    if (now - lastPush.current <= 500) return;
    lastPush.current = now;
    setIsDisabled(true);
    router.push(href);
  };
  return { isDisabled, safeNavigateTo };
}
