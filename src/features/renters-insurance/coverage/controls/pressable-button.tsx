import { PressableSurface, withTracking } from 'design-system';

/** For what can be pressed but looks like none of the other buttons. */
export const PressableButton = withTracking(PressableSurface);
