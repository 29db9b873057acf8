import { useEffect, useRef, useState } from 'react';
import { AppState } from 'react-native';
import { Constants } from '@/shared/configuration/constants';
import { useUpdateState } from '@/shared/platform/over-the-air-updates';
import type { UpdateState } from '@/shared/platform/over-the-air-updates-service';
import { whenIdle } from '@/shared/platform/when-idle';
import { getAvailableVersion, isForcedOTA, isUpdateAboveCurrentVersion } from './update-rules';
import { checkForUpdates, fetchUpdate, logUpdate } from './update-steps';

const MIN_FOREGROUND_CHECK_INTERVAL_MS = 30_000;

type OTAUpdates = {
  status: 'unknown' | 'checking' | 'downloading' | 'error' | 'pending' | 'other';
  /** The app has to wait for the update. Only the check at the start makes it wait. */
  forced: boolean;
  progress?: number;
  retry?: () => void;
};

/** Looks for updates at the start and whenever the app comes back to the foreground. */
export function useOTAUpdates(): OTAUpdates {
  const [isInitialCheck, setIsInitialCheck] = useState(true);
  const state = useUpdateState();
  const latest = useRef(state);
  useEffect(() => {
    latest.current = state;
  });

  useEffect(() => {
    // The first page comes first.
    whenIdle(() => {
      logUpdate('Begin initial update check');
      void checkForUpdates({ reloadOnForced: true }).then(() => setIsInitialCheck(false));
    });
    const subscription = AppState.addEventListener('change', (appState) => {
      if (appState === 'active') checkOnForeground(latest.current);
    });
    return () => subscription.remove();
  }, []);

  const manifest = state.isUpdateAvailable ? state.availableManifest : undefined;
  const mustWait = isInitialCheck && isForcedOTA(manifest) && isUpdateAboveCurrentVersion(manifest);
  if (!mustWait) return { status: 'unknown', forced: false };
  if (state.isChecking) return { status: 'checking', forced: true };
  if (state.isDownloading) {
    return { status: 'downloading', forced: true, progress: state.downloadProgress };
  }
  if (state.downloadError) {
    const retry = () =>
      void fetchUpdate({
        reloadOnCompletion: true,
        availableVersion: getAvailableVersion(manifest),
      });
    return { status: 'error', forced: true, retry };
  }
  return { status: state.isUpdatePending ? 'pending' : 'other', forced: true };
}

function checkOnForeground({ isChecking, lastCheck }: UpdateState) {
  if (isChecking) return logUpdate('Skipping foreground check, already checking');
  const msSinceLastCheck = lastCheck ? Date.now() - lastCheck.getTime() : Infinity;
  if (msSinceLastCheck < MIN_FOREGROUND_CHECK_INTERVAL_MS) {
    return logUpdate('Skipping foreground check, last check was recent', {
      currentVersion: Constants.VERSION_NUMBER,
      msSinceLastCheck,
    });
  }
  logUpdate('Begin app foreground update check');
  void checkForUpdates();
}
