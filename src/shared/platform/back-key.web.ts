import { onPhoneEvent } from './browser-phone';

/** A browser's own Back goes through its pages, and is left alone. */
export const onBackKey = (listener: () => void): (() => void) =>
  onPhoneEvent('phone:back', listener);
