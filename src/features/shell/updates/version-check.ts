import { Linking } from 'react-native';
import { REQUEST_LIMIT_MS, withTimeLimit } from '@/shared/platform/time-awake';
import { Constants } from '@/shared/configuration/constants';
import { i18n } from '@/shared/localization/i18n';
import { Datadog } from '@/shared/monitoring/datadog';
import {
  getApplicationId,
  getDeviceModel,
  getDeviceType,
  getNativeBuildNumber,
  getOS,
  getSystemVersion,
} from '@/shared/platform/device';
import { showNativeAlert } from '@/shared/platform/native-alert';
import { runningUpdate } from '@/shared/platform/over-the-air-updates';
import { authActor } from '@/shared/session/auth-actor';
import { getAccessToken } from '@/shared/session/get-access-token';
import type { UnitType } from '@/shared/session/units';

export const VersionCheckResult = { NONE: 'none', SOFT: 'soft', HARD: 'hard' } as const;

/** The server suggests an update, or insists on it. */
export type UpdateAdvice = {
  update: typeof VersionCheckResult.SOFT | typeof VersionCheckResult.HARD;
  /** There is no message when the title says it all. */
  alert: { title: string; message?: string | null; button: string };
  update_url: string;
};

type Answer = { update: typeof VersionCheckResult.NONE } | UpdateAdvice;

const isText = (value: unknown) => typeof value === 'string' && value !== '';

function isAnswer(value: unknown): value is Answer {
  if (typeof value !== 'object' || value === null) return false;
  const { update, alert, update_url } = value as Partial<UpdateAdvice>;
  if (update !== VersionCheckResult.SOFT && update !== VersionCheckResult.HARD) return true;
  const isReadable = typeof (alert?.message ?? '') === 'string';
  return isReadable && [alert?.title, alert?.button, update_url].every(isText);
}

/** Asks the server whether this build is still supported. Never fails: no answer changes nothing. */
export async function versionCheck(
  versionCheckUrl: string,
  userType?: UnitType,
  residencyId?: string,
): Promise<Answer | undefined> {
  const context = { userType, versionCheckUrl };
  let response: Response;
  try {
    const needsToken = userType || versionCheckUrl.includes('/user_version_check');
    const request = {
      method: 'POST',
      headers: {
        'Accept-Version': 'v1',
        'Content-Type': 'application/json',
        ...(needsToken && { Authorization: `Bearer ${await getAccessToken(authActor)}` }),
      },
      body: JSON.stringify({
        app: {
          version_number: Constants.VERSION_NUMBER,
          build_number: getNativeBuildNumber(),
          app_id: getApplicationId(),
          runtime_version: runningUpdate.runtimeVersion,
          expo_update_id: runningUpdate.updateId,
        },
        device: {
          os_type: getOS(),
          os_version: getSystemVersion(),
          device_type: getDeviceType(),
          model: getDeviceModel(),
          language: i18n.language,
        },
        user_type: userType,
        residency_id: residencyId,
      }),
    };
    const send = (signal: AbortSignal) => fetch(versionCheckUrl, { ...request, signal });
    response = await withTimeLimit(send, REQUEST_LIMIT_MS);
  } catch {
    Datadog.logWarn('Version check: Network error', context);
    return undefined;
  }
  if (!response.ok) {
    Datadog.logError('Version check: Error status code', { status: response.status, ...context });
    return undefined;
  }
  const answer: unknown = await response.json().catch(() => undefined);
  if (isAnswer(answer)) return answer;
  Datadog.addError(new Error('Version check: Invalid JSON response'), context);
  return undefined;
}

/** Opens the store's page; the phone may have nothing that opens it. */
export const openUpdate = ({ update_url }: UpdateAdvice) =>
  Linking.openURL(update_url).catch((error: unknown) =>
    Datadog.addError(error, { message: `Error opening ${update_url}` }),
  );

const QUIET_MS = 60_000;
let lastCall = -Infinity;

/** Suggests the update, unless an earlier call came within a minute; that minute starts anew each time. */
export function showSoftUpgradeWarning(advice: UpdateAdvice) {
  const now = Date.now();
  const isQuiet = now - lastCall < QUIET_MS;
  lastCall = now;
  if (isQuiet) return;
  const { title, message, button } = advice.alert;
  showNativeAlert(title, message ?? '', [
    { text: i18n.t('versionCheck.later') },
    { text: button, onPress: () => void openUpdate(advice) },
  ]);
}
