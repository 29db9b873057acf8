import type { NotificationTap, ReceivedNotification } from './push-service';

/**
 * What a browser lacks of a phone, in a test's hands. A journey puts `phone` on the window before the
 * app starts, and later dispatches events with these names on it.
 */
export type BrowserPhone = {
  /** The update that the update service offers, whether its download fails, and whether it is there. */
  update?: { manifest: object; seconds?: number; fails?: boolean; isFetched?: boolean };
  /** The phone's token for push notifications; without one it is an emulator. */
  pushToken?: string;
  /** The tap that the system remembers: it launched the app, or was the last one. */
  notificationTap?: NotificationTap;
  /** The notification channels of the system's settings, by their ids. */
  channels?: Record<string, { name: string; description?: string }>;
  /** The link that launched the app. */
  link?: string;
  /** What the portal's short links stand for. */
  shortLinks?: Record<string, string>;
  /** The address of a picture that the camera took while the system ended the app. */
  pendingPicture?: string;
  /** Nothing on the phone can show a page over the app. */
  hasNoBrowser?: boolean;
  /** The name endings of files that no app on the phone can show. */
  hasNoViewerFor?: string[];
};

export const browserPhone = (): BrowserPhone =>
  (globalThis as { phone?: BrowserPhone }).phone ?? {};

type PhoneEvents = {
  /** The system gives the phone another token for push notifications. */
  'phone:push-token': string;
  /** A push notification arrives while the app is open. */
  'phone:notification': ReceivedNotification;
  'phone:notification-tap': NotificationTap;
  /** Another app opens a link into this one. */
  'phone:link': string;
  /** The phone's own Back is pressed. */
  'phone:back': null;
  /** A page inside the app brings a file, with this address. */
  'phone:download': string;
};

export function onPhoneEvent<Name extends keyof PhoneEvents>(
  name: Name,
  listener: (detail: PhoneEvents[Name]) => void,
) {
  const hear = (event: Event) => listener((event as CustomEvent<PhoneEvents[Name]>).detail);
  window.addEventListener(name, hear);
  return () => window.removeEventListener(name, hear);
}
