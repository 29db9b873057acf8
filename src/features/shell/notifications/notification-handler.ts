import { SheetManager } from 'design-system';
import type { Href } from 'expo-router';
import { rootStore } from '@/features/residesk/store/root-store';
import { Datadog } from '@/shared/monitoring/datadog';
import { navigateWhenOpen } from '@/shared/navigation/navigate-when-open';
import { forgetLastNotificationTap, getLastNotificationTap } from '@/shared/platform/push';
import { PLAIN_TAP, type NotificationTap } from '@/shared/platform/push-service';
import type { AuthActor } from '@/shared/session/auth-types';
import { getAccessToken } from '@/shared/session/get-access-token';
import { isLoggedInSelector, unitTypeSelector } from '@/shared/session/selectors';
import { switchToUnitType } from '@/shared/session/switch-to-unit-type';
import { UnitType } from '@/shared/session/units';
import { DeviceStorer } from '@/shared/storage/device-storer';
import { isStillAwaited, noteLink } from '../links/whereabouts';
import {
  deeplinkNotificationAction,
  getNotificationAction,
  localDownloadNotificationAction,
} from './notification-action';

// The system hands over the last tap again and again: to each new listener, and after a reload.
const handledKey = 'handledNotificationTap';
const nameOf = ({ notification: { date, request } }: NotificationTap) =>
  `${request.identifier} ${date}`;
const isHandled = (tap: NotificationTap) => DeviceStorer.getItem(handledKey) === nameOf(tap);
const markHandled = (tap: NotificationTap) => DeviceStorer.setItem(handledKey, nameOf(tap));

/** Does what a tapped notification promises, once. */
export async function notificationHandler(tap: NotificationTap, actor: AuthActor): Promise<void> {
  if (isHandled(tap)) return;
  // Whoever isn't signed in yet finds the page after the sign-in.
  if (!isLoggedInSelector(actor.getSnapshot())) return;
  markHandled(tap);
  const { notification } = tap;
  const { type, payload } = getNotificationAction(notification);
  // Its texts are the resident's own matter: "The code of the front door is 4711".
  const { date, request } = notification;
  Datadog.logInfo('Push notification received', { id: request.identifier, date, type });
  if (tap.actionIdentifier !== PLAIN_TAP) return;

  if (type === deeplinkNotificationAction) await openPortalPage(readUrl(payload), actor);
  if (type === localDownloadNotificationAction) openDownload(payload);
}

/** The list knows where the file is. Of a download that is gone, it knows nothing. */
function openDownload(payload: unknown) {
  const { id } = Object(payload) as { id?: unknown };
  const { downloads } = rootStore.fileDownloadCollectionStore;
  void downloads.find((download) => download.id === id)?.open();
}

const readUrl = (payload: unknown): string | undefined => {
  const url = (payload as { url?: unknown } | undefined)?.url;
  return typeof url === 'string' && url !== '' ? url : undefined;
};

async function openPortalPage(initialURL: string | undefined, actor: AuthActor) {
  noteLink();
  const isAwaited = isStillAwaited();
  // Without a connection the portal opens all the same: its page says what is missing.
  await getAccessToken(actor).catch(() => {});
  if (!isAwaited()) return;
  switchToUnitType({ type: UnitType.Residesk, initialURL }, actor);
  if (unitTypeSelector(actor.getSnapshot()) !== UnitType.Residesk) return;
  const page = initialURL === undefined ? '' : `?initialURL=${encodeURIComponent(initialURL)}`;
  SheetManager.hideAll();
  // The portal may lie below, under the messages: one is enough.
  await navigateWhenOpen(actor, `/webview${page}` as Href, 'dismissTo');
}

/** Handles the tap that opened the app, or came while nobody was signed in. */
export async function handleInitialNotification(actor: AuthActor): Promise<void> {
  const tap = getLastNotificationTap();
  if (tap) await notificationHandler(tap, actor);
}

/** A tap that still waits when a session ends is not for whoever signs in next. */
export function forgetWaitingTap() {
  const tap = getLastNotificationTap();
  if (!tap) return;
  markHandled(tap);
  forgetLastNotificationTap();
}
