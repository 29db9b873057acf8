import { SheetManager } from 'design-system';
import type { Href } from 'expo-router';
import { openDownload } from '@/features/residesk/downloads/file-downloads';
import { Datadog } from '@/shared/monitoring/datadog';
import { navigateWhenOpen } from '@/shared/navigation/navigate-when-open';
import { forgetLastNotificationTap, getLastNotificationTap } from '@/shared/platform/push';
import {
  localDownloadNotificationAction,
  PLAIN_TAP,
  type NotificationTap,
} from '@/shared/platform/push-service';
import type { AuthActor } from '@/shared/session/auth-types';
import { getAccessToken } from '@/shared/session/get-access-token';
import { isLoggedInSelector, unitTypeSelector } from '@/shared/session/selectors';
import { switchToUnitType } from '@/shared/session/switch-to-unit-type';
import { UnitType } from '@/shared/session/units';
import { DeviceStorer } from '@/shared/storage/device-storer';
import { isStillAwaited, forgetEarlierLinks } from '../links/late-links';
import {
  deeplinkNotificationAction,
  displayOnlyNotificationAction,
  getNotificationAction,
  type NotificationType,
} from './notification-action';

// The system repeats the last tap after a reload and to each new listener: this notes the one that is done.
const handledKey = 'handledNotificationTap';
const nameOf = ({ notification: { date, request } }: NotificationTap) =>
  `${request.identifier} ${date}`;
const isHandled = (tap: NotificationTap) => DeviceStorer.getItem(handledKey) === nameOf(tap);
const markHandled = (tap: NotificationTap) => DeviceStorer.setItem(handledKey, nameOf(tap));

/** Does what a tapped notification promises, once. */
export async function notificationHandler(tap: NotificationTap, actor: AuthActor): Promise<void> {
  if (isHandled(tap)) return;
  // When nobody is signed in yet, the page opens after the sign-in.
  if (!isLoggedInSelector(actor.getSnapshot())) return;
  markHandled(tap);
  const { notification } = tap;
  const { type, payload } = getNotificationAction(notification);
  // Its texts aren't logged, for they may be private: "The code of the front door is 4711".
  const { date, request } = notification;
  Datadog.logInfo('Push notification received', { id: request.identifier, date, type });
  if (tap.actionIdentifier !== PLAIN_TAP) return;

  await tapActions[type](payload, actor);
  // The session may have ended while the app was put away: then nothing has opened yet.
  if (!isLoggedInSelector(actor.getSnapshot())) DeviceStorer.removeItem(handledKey);
}

const tapActions: Record<NotificationType, (payload: unknown, actor: AuthActor) => unknown> = {
  [displayOnlyNotificationAction]: () => {},
  [deeplinkNotificationAction]: (payload, actor) => openPortalPage(readUrl(payload), actor),
  [localDownloadNotificationAction]: (payload) =>
    // When the download has been removed, nothing happens.
    void openDownload(String(Object(payload).id)),
};

const readUrl = (payload: unknown): string | undefined => {
  const url = (payload as { url?: unknown } | undefined)?.url;
  return typeof url === 'string' && url !== '' ? url : undefined;
};

async function openPortalPage(initialURL: string | undefined, actor: AuthActor) {
  forgetEarlierLinks();
  const isAwaited = isStillAwaited();
  // Without a connection the portal opens all the same: its page says what is missing.
  await getAccessToken(actor).catch(() => {});
  if (!isAwaited()) return;
  switchToUnitType({ type: UnitType.Residesk, initialURL }, actor);
  if (unitTypeSelector(actor.getSnapshot()) !== UnitType.Residesk) return;
  SheetManager.hideAll();
  const query = initialURL === undefined ? '' : `?initialURL=${encodeURIComponent(initialURL)}`;
  // When the portal is open below other screens, this goes back to it.
  await navigateWhenOpen(actor, `/webview${query}` as Href, 'dismissTo');
}

/** Handles the tap that opened the app, or came while nobody was signed in. */
export async function handleInitialNotification(actor: AuthActor): Promise<void> {
  const tap = getLastNotificationTap();
  if (tap) await notificationHandler(tap, actor);
}

/** A tap that waits for a sign-in is for the resident whom the notification came to. */
export function forgetWaitingTap() {
  const tap = getLastNotificationTap();
  if (!tap) return;
  markHandled(tap);
  forgetLastNotificationTap();
}
