import { Datadog } from '@/shared/monitoring/datadog';
import { showNotification, withdrawNotification } from '@/shared/platform/push';

type LocalNotificationContent = {
  title: string;
  body: string;
  /** What a tap on it does: {type, payload}. */
  extra: Record<string, unknown>;
};

/** Shows a notification of the app's own at once. Nothing comes back when the system refuses it. */
export async function sendLocalNotification({
  title,
  body,
  extra,
}: LocalNotificationContent): Promise<string | undefined> {
  try {
    return await showNotification({ title, body, data: extra });
  } catch (error) {
    Datadog.logWarn('Notifications: Failed to show a local notification', { error });
    return undefined;
  }
}

/** The notification that was sent about one thing, to be taken back once the resident has seen it. */
export class LocalNotificationState {
  #id?: string;

  setSentLocalNotificationId(id: string) {
    this.#id = id;
  }

  clearSentLocalNotification() {
    if (this.#id) void withdrawNotification(this.#id).catch(() => {});
    this.#id = undefined;
  }
}
