/**
 * What a browser lacks of a phone, in a test's hands. A journey puts `phone` on the window before the
 * app starts, and later dispatches events with these names on it.
 */
export type BrowserPhone = {
  /** The update that the update service offers, and whether its download fails. */
  update?: { manifest: object; seconds?: number; fails?: boolean };
};

export const browserPhone = (): BrowserPhone =>
  (globalThis as { phone?: BrowserPhone }).phone ?? {};

type PhoneEvents = {
  /** A push notification arrives while the app is open. */
  'phone:notification': object;
  /** A notification is tapped. */
  'phone:notification-tap': object;
  /** Another app opens a link into this one. */
  'phone:link': string;
};

export function onPhoneEvent<Name extends keyof PhoneEvents>(
  name: Name,
  listener: (detail: PhoneEvents[Name]) => void,
) {
  const hear = (event: Event) => listener((event as CustomEvent<PhoneEvents[Name]>).detail);
  window.addEventListener(name, hear);
  return () => window.removeEventListener(name, hear);
}
