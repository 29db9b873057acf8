import { randomUUID } from 'expo-crypto';
import { browserPhone, onPhoneEvent } from './browser-phone';
import {
  PLAIN_TAP,
  type Channel,
  type LocalNotification,
  type NotificationTap,
  type ReceivedNotification,
} from './push-service';

export const canReceivePush = (): boolean => browserPhone().pushToken !== undefined;

export const getPushToken = async (): Promise<string> => browserPhone().pushToken ?? '';

export async function giveBackPushToken(): Promise<void> {
  if (canReceivePush()) browserPhone().pushToken = randomUUID();
}

export const onPushToken = (listener: (token: string) => void): (() => void) =>
  onPhoneEvent('phone:push-token', listener);

export const onNotificationTap = (listener: (tap: NotificationTap) => void): (() => void) =>
  onPhoneEvent('phone:notification-tap', listener);

export const getLastNotificationTap = (): NotificationTap | null =>
  browserPhone().notificationTap ?? null;

export const forgetLastNotificationTap = (): void => void delete browserPhone().notificationTap;

let stopShowing = () => {};

export function showNotificationsInApp(): void {
  stopShowing();
  stopShowing = onPhoneEvent('phone:notification', showBanner);
}

export const askForNotificationPermission = async (): Promise<void> => {};

export async function setChannel({ id, name, description }: Channel): Promise<boolean> {
  (browserPhone().channels ??= {})[id] = { name, description };
  return true;
}

export const getChannelIds = async (): Promise<string[]> =>
  Object.keys(browserPhone().channels ?? {});

export const deleteChannel = async (id: string): Promise<void> =>
  void delete browserPhone().channels?.[id];

export async function showNotification({ data, ...texts }: LocalNotification): Promise<string> {
  const identifier = randomUUID();
  const content = { ...texts, data };
  showBanner({ date: Date.now(), request: { identifier, content, trigger: null } });
  return identifier;
}

export const withdrawNotification = async (id: string): Promise<void> =>
  document.getElementById(id)?.remove();

export const withdrawAllNotifications = async (): Promise<void> =>
  document.querySelectorAll('[data-notification]').forEach((banner) => banner.remove());

function showBanner(notification: ReceivedNotification) {
  const { identifier, content } = notification.request;
  const banner = document.createElement('button');
  banner.id = identifier;
  banner.dataset.notification = '';
  banner.textContent = [content.title, content.body].filter(Boolean).join('\n');
  banner.style.cssText =
    'position:fixed;top:8px;left:8px;right:8px;z-index:9999;padding:16px;border:0;border-radius:24px;background:#2e3035;color:#fff;font:16px/24px sans-serif;text-align:start;white-space:pre-line;cursor:pointer';
  banner.onclick = () => {
    banner.remove();
    const tap: NotificationTap = { actionIdentifier: PLAIN_TAP, notification };
    browserPhone().notificationTap = tap;
    window.dispatchEvent(new CustomEvent('phone:notification-tap', { detail: tap }));
  };
  // Under an open dialog nothing can be pressed.
  const layer = [...document.querySelectorAll('dialog[open]')].at(-1) ?? document.body;
  layer.append(banner);
}
