import { onPhoneEvent } from './browser-phone';

export const onPageDownload = (listener: (url: string) => void): (() => void) =>
  onPhoneEvent('phone:download', listener);
