import {
  checkForUpdateAsync,
  fetchUpdateAsync,
  isEnabled,
  reloadAsync,
  runtimeVersion,
  updateId,
  useUpdates,
} from 'expo-updates';
import type { CheckResult, UpdateManifest, UpdateState } from './over-the-air-updates-service';

/** The scripts that run now. */
export const runningUpdate = { runtimeVersion, updateId };

export function useUpdateState(): UpdateState {
  const state = useUpdates();
  return {
    ...state,
    availableManifest: state.availableUpdate?.manifest as UpdateManifest | undefined,
    lastCheck: state.lastCheckForUpdateTimeSinceRestart,
  };
}

export async function checkForUpdate(): Promise<CheckResult> {
  // A development build runs what the developer's machine serves.
  if (!isEnabled) return { isAvailable: false, isRollBackToEmbedded: false };
  const { isAvailable, manifest, isRollBackToEmbedded } = await checkForUpdateAsync();
  return { isAvailable, manifest: manifest as UpdateManifest | undefined, isRollBackToEmbedded };
}

export const downloadUpdate = (): Promise<{ isNew: boolean }> => fetchUpdateAsync();

export const applyUpdate = (): Promise<void> => reloadAsync();
