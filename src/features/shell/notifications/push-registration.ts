import { waitFor } from 'xstate';
import { commonHeaders } from '@/shared/api/common-headers';
import { REQUEST_LIMIT_MS, withTimeLimit } from '@/shared/platform/time-awake';
import build from '@/shared/configuration/build.json';
import { joinUrl } from '@/shared/configuration/join-url';
import { HearthlaneBaseError } from '@/shared/errors/errors';
import { Datadog } from '@/shared/monitoring/datadog';
import { getSupportId } from '@/shared/platform/device';
import {
  askForNotificationPermission,
  canReceivePush,
  getPushToken,
  onNotificationTap,
  onPushToken,
  showNotificationsInApp,
} from '@/shared/platform/push';
import { authActor } from '@/shared/session/auth-actor';
import { getAccessToken } from '@/shared/session/get-access-token';
import { isAuthenticatedSelector, isSignedOutSelector } from '@/shared/session/selectors';
import { getUserIdFromToken } from '@/shared/session/tokens';
import { notificationHandler } from './notification-handler';
import { setupChannels } from './setup-channels';

export class PushRegistrationError extends HearthlaneBaseError {
  override name = 'PushRegistrationError';
}

/** The kinds of device token, as the registration service names them. */
export const PushNotificationTokenType = { Fcm: build.pushTokenType } as const;

/** Names this build's push configuration to the registration service. */
export const getPushNotificationBuildSuffix = (): string => build.pushBuildSuffix;

let currentRun = 0;
let listeners: (() => void)[] = [];

export function stopPushNotifications() {
  currentRun += 1;
  for (const stop of listeners) stop();
  listeners = [];
}

/** Registers this device for the signed-in user and acts on taps, until stopped or called again. */
export async function initPushNotifications(baseUrl: string, userId: string): Promise<void> {
  if (!canReceivePush()) return;
  stopPushNotifications();
  const run = currentRun;
  const isCurrent = () => run === currentRun && isSignedInAs(userId);
  const register = (token: string) => void registerDevice(token, { baseUrl, userId, isCurrent });

  void getPushToken()
    .then(register, reportMissingToken)
    .then(() => {
      if (run === currentRun) listeners.push(onPushToken(register));
    });
  listeners.push(onNotificationTap((tap) => void notificationHandler(tap, authActor)));
  showNotificationsInApp();
  prepareSystem().catch((error: unknown) =>
    Datadog.logWarn('Notifications: Failed to prepare the system', { error }),
  );
}

async function prepareSystem() {
  // The system asks for permission only when there is a channel.
  await setupChannels();
  await askForNotificationPermission();
}

function isSignedInAs(userId: string): boolean {
  const snapshot = authActor.getSnapshot();
  const { keycloakTokens } = snapshot.context;
  if (!keycloakTokens || isSignedOutSelector(snapshot)) return false;
  return getUserIdFromToken(keycloakTokens.idToken) === userId;
}

function reportMissingToken(error: unknown) {
  console.warn('Push Registration Failed ', error);
  Datadog.addError(new PushRegistrationError(JSON.stringify(error), { cause: error }));
}

type Registration = { baseUrl: string; userId: string; isCurrent: () => boolean };

/** A failure is final: the next token or the next start registers again. */
async function registerDevice(token: string, { baseUrl, userId, isCurrent }: Registration) {
  try {
    // At the start of the app a stored session is still on its way back.
    await waitFor(
      authActor,
      (state) => isAuthenticatedSelector(state) || isSignedOutSelector(state),
    );
    if (!isCurrent()) return;
    const send = async (mode?: 'reactive') => {
      const accessToken = await getAccessToken(authActor, mode);
      // The token may be another user's by now.
      if (!isCurrent()) return undefined;
      const request = {
        method: 'PUT',
        headers: {
          ...commonHeaders(),
          'Content-Type': 'application/json',
          Authorization: `Bearer ${accessToken}`,
        },
        body: JSON.stringify({
          device_id: getSupportId(),
          token,
          token_type: PushNotificationTokenType.Fcm,
          build_suffix: getPushNotificationBuildSuffix(),
          user_uuid: userId,
        }),
      };
      const url = joinUrl(baseUrl, '/push_notifications/register');
      return withTimeLimit((signal) => fetch(url, { ...request, signal }), REQUEST_LIMIT_MS);
    };
    let response = await send();
    // On a phone whose clock is slow, a token that has run out still looks good.
    if (response?.status === 401) response = await send('reactive');
    if (!response || response.ok) return;
    Datadog.addError(
      new PushRegistrationError(
        'Error status code received when registering device for push notifications',
      ),
      { code: response.status, body: await response.text() },
    );
  } catch (error) {
    Datadog.addError(
      new PushRegistrationError('Error when registering device for push notifications'),
      { error },
    );
  }
}
