import { PressableSurface, withTracking } from 'design-system';

/** Anything that a resident presses and that looks like no other control. */
export const PressableButton = withTracking(PressableSurface);
