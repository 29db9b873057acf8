import { HearthlaneBaseError } from '@/shared/errors/errors';
import { Datadog } from '@/shared/monitoring/datadog';
import {
  localDownloadNotificationAction,
  type ReceivedNotification,
} from '@/shared/platform/push-service';

export class PushNotificationError extends HearthlaneBaseError {
  override name = 'PushNotificationError';
}

/** A tap only opens the app. */
export const displayOnlyNotificationAction = 'DISPLAY_ONLY_NOTIFICATION';
/** A tap opens a page of the home's portal site. */
export const deeplinkNotificationAction = 'DEEPLINK_NOTIFICATION';

const types = [
  displayOnlyNotificationAction,
  deeplinkNotificationAction,
  localDownloadNotificationAction,
] as const;

export type NotificationType = (typeof types)[number];
type NotificationAction = { type: NotificationType; payload?: unknown };

/** What a tap on the notification does. */
export function getNotificationAction({ request }: ReceivedNotification): NotificationAction {
  const { trigger, content } = request;
  return getActionFromNotificationData(
    (trigger?.type === 'push' && trigger.payload) || content.data,
  );
}

export function getActionFromNotificationData(data?: Record<string, unknown>): NotificationAction {
  if (!data?.type) return { type: displayOnlyNotificationAction };
  const type = types.find((known) => known === data.type);
  if (type) return { ...data, type, payload: readPayload(data) };
  Datadog.logWarn(
    `Unknown notification type ${data.type} received, defaults to DisplayOnlyNotification`,
  );
  return { type: displayOnlyNotificationAction };
}

/** Push services carry texts only, so a payload may come as JSON. */
function readPayload(data: Record<string, unknown>): unknown {
  const { payload } = data;
  if (typeof payload !== 'string') return payload;
  try {
    return JSON.parse(payload);
  } catch {
    const message = 'Unable to parse notification payload string to JSON';
    Datadog.addError(new PushNotificationError(message), { type: data.type });
    return payload;
  }
}
