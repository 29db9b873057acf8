import { useState } from 'react';
import type { BlurEvent, FocusEvent } from 'react-native';
import { isWeb } from '../platform-flags';

type FocusHandler = (event: FocusEvent | BlurEvent) => void;

/** On a phone only a keyboard moves focus to something that is pressed. */
const isKeyboardFocus = (event: FocusEvent | BlurEvent) => {
  if (!isWeb) return true;
  const target = event.nativeEvent?.target as unknown as Element | undefined;
  return target?.matches?.(':focus-visible') ?? false;
};

/** Whether an element has focus that came from a keyboard, so that it should show a ring. */
export const useFocusRing = () => {
  const [isFocusVisible, setIsFocusVisible] = useState(false);
  const onFocus: FocusHandler = (event) => setIsFocusVisible(isKeyboardFocus(event));
  const onBlur: FocusHandler = () => setIsFocusVisible(false);

  return { isFocusVisible, focusProps: { onFocus, onBlur } };
};
