import { Constants } from '@/shared/configuration/constants';
import { UpdatesError } from '@/shared/errors/errors';
import { Datadog, type Context } from '@/shared/monitoring/datadog';
import { snowplowTrackerStore } from '@/shared/monitoring/tracker-store';
import {
  applyUpdate,
  checkForUpdate,
  downloadUpdate,
} from '@/shared/platform/over-the-air-updates';
import { getAvailableVersion, isForcedOTA, isUpdateAboveCurrentVersion } from './update-rules';

const currentVersion = Constants.VERSION_NUMBER;

/** How long the old scripts may run on after a restart. Meanwhile the update's page stays. */
const RESTART_MS = 5_000;

export const logUpdate = (message: string, context?: Context) =>
  Datadog.logInfo(`[Updates]: ${message}`, context);

const trackOTAEvent = (customEventName: string, fields: Record<string, unknown> = {}) =>
  snowplowTrackerStore.getState().tracker?.dispatchTrackingEvent({
    action: 'custom',
    customEventName,
    currentVersion,
    ...fields,
  });

type Download = { reloadOnCompletion?: boolean; availableVersion?: string };

/** Downloads the offered update, and starts the app again with it when asked. Never fails. */
export async function fetchUpdate({ reloadOnCompletion = false, availableVersion }: Download) {
  const forced = reloadOnCompletion;
  trackOTAEvent('ota_download_started', { availableVersion, forced });
  const start = Date.now();
  logUpdate('Starting to fetch update', { currentVersion, reloadOnCompletion });
  try {
    const result = await downloadUpdate();
    const downloadDurationMs = Date.now() - start;
    trackOTAEvent('ota_download_completed', { downloadDurationMs, forced, availableVersion });
    if (!reloadOnCompletion) return;
    if (!result.isNew) {
      Datadog.addError(
        new UpdatesError('downloadUpdate result was not new, but reloading anyway'),
        { currentVersion, result },
      );
    }
    logUpdate('Reloading app to apply update', { currentVersion });
    await applyUpdate();
    await new Promise((resolve) => setTimeout(resolve, RESTART_MS));
  } catch (error) {
    Datadog.addError(new UpdatesError('Fetching the update failed', { cause: error }), {
      currentVersion,
      reloadOnCompletion,
    });
    trackOTAEvent('ota_error', { phase: 'download', forced });
  }
}

/** Asks for an update and downloads it when it is newer than what runs. Never fails. */
export async function checkForUpdates({ reloadOnForced = false } = {}) {
  trackOTAEvent('ota_check_started');
  const result = await checkForUpdate().catch((error: unknown) => {
    Datadog.addError(new UpdatesError('Checking for an update failed', { cause: error }), {
      currentVersion,
      reloadOnForced,
    });
    trackOTAEvent('ota_error', { phase: 'check' });
  });
  if (!result) return;

  const { isAvailable, manifest, isRollBackToEmbedded } = result;
  logUpdate('Update check completed', {
    currentVersion,
    updateCheckResult: result,
    reloadOnForced,
  });
  if (isAvailable && isUpdateAboveCurrentVersion(manifest)) {
    await fetchUpdate({
      availableVersion: getAvailableVersion(manifest),
      reloadOnCompletion: reloadOnForced && isForcedOTA(manifest),
    });
  } else if (isAvailable) {
    logUpdate('Declined OTA that is lower than current version', { currentVersion, manifest });
  } else if (isRollBackToEmbedded) {
    logUpdate('Fetching update due to rollback to embedded', { currentVersion, manifest });
    await fetchUpdate({});
  }
}
