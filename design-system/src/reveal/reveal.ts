import { AccessibilityInfo, Dimensions } from 'react-native';
import type { HostInstance, ScrollViewInstance } from 'react-native';
import { KeyboardController } from 'react-native-keyboard-controller';

/** Room above an element, for what it stands under. */
const ROOM = 96;

export const scrollTo = (element: HostInstance, scrollView?: ScrollViewInstance | null) => {
  const sight = scrollView?.getNativeScrollRef()?.getBoundingClientRect();
  const content = scrollView?.getInnerViewRef()?.getBoundingClientRect();
  if (!scrollView || !sight || !content) return;
  const { top, bottom } = element.getBoundingClientRect();
  const keyboardTop = Dimensions.get('window').height - KeyboardController.state().height;
  if (top >= sight.top && bottom <= Math.min(sight.bottom, keyboardTop)) return;
  scrollView.scrollTo({ y: Math.max(top - content.top - ROOM, 0) });
};

/** A field of text gets the keyboard, any other control a screen reader's attention. */
export const focusOn = (element: HostInstance) => {
  element.focus();
  AccessibilityInfo.sendAccessibilityEvent(element, 'focus');
};
