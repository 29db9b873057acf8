import { libraryNames } from './library-names';

/** What the app reads of a notification. The system's own record has more. */
export type ReceivedNotification = {
  /** When it was sent, in milliseconds since the epoch. */
  date: number;
  request: {
    identifier: string;
    content: { title: string | null; body: string | null; data?: Record<string, unknown> };
    trigger: { type?: string; channelId?: string; payload?: Record<string, unknown> } | null;
  };
};

export type NotificationTap = {
  /** `PLAIN_TAP`, or the id of one of the notification's own buttons. */
  actionIdentifier: string;
  notification: ReceivedNotification;
};

export const PLAIN_TAP = libraryNames['expo-notifications'].plainTap;

/** The type of a notification whose tap opens a file that the app has downloaded. */
export const localDownloadNotificationAction = 'LOCAL_DOWNLOAD_NOTIFICATION';

/** The channel of whatever names no other. The build's settings name it, too. */
export const DEFAULT_CHANNEL = 'default_channel';

export type Channel = {
  id: string;
  name: string;
  description?: string;
  importance: 'default' | 'max';
};

export type LocalNotification = { title: string; body: string; data: Record<string, unknown> };
