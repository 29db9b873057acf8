import { AccessibilityInfo, type HostInstance, type ScrollViewInstance } from 'react-native';

/** Room above the control, for what it stands under. */
const ROOM = 96;

/** A field of text gets the keyboard, any other control a screen reader's attention. */
export const reveal = (control: HostInstance, scrollView?: ScrollViewInstance | null) => {
  const sight = scrollView?.getNativeScrollRef()?.getBoundingClientRect();
  const content = scrollView?.getInnerViewRef()?.getBoundingClientRect();
  const { top, bottom } = control.getBoundingClientRect();
  if (sight && content && (top < sight.top || bottom > sight.bottom)) {
    scrollView?.scrollTo({ y: Math.max(top - content.top - ROOM, 0) });
  }
  control.focus();
  AccessibilityInfo.sendAccessibilityEvent(control, 'focus');
};
