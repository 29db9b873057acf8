import { create } from 'zustand';
import { browserPhone } from './browser-phone';
import type { CheckResult, UpdateManifest, UpdateState } from './over-the-air-updates-service';

export const runningUpdate: { runtimeVersion: string | null; updateId: string | null } = {
  runtimeVersion: 'browser',
  updateId: null,
};

const service = create<UpdateState>(() => ({
  isChecking: false,
  isUpdateAvailable: false,
  isDownloading: false,
  isUpdatePending: false,
}));

export const useUpdateState = (): UpdateState => service();

export async function checkForUpdate(): Promise<CheckResult> {
  const manifest = browserPhone().update?.manifest as UpdateManifest | undefined;
  service.setState({
    lastCheck: new Date(),
    isUpdateAvailable: manifest !== undefined,
    availableManifest: manifest,
  });
  return { isAvailable: manifest !== undefined, manifest, isRollBackToEmbedded: false };
}

export async function downloadUpdate(): Promise<{ isNew: boolean }> {
  const { seconds = 0, fails = false } = browserPhone().update ?? {};
  service.setState({ isDownloading: true, downloadProgress: 0, downloadError: undefined });
  const steps = 10;
  for (let step = 1; step <= steps; step++) {
    await new Promise((resolve) => setTimeout(resolve, (seconds * 1000) / steps));
    service.setState({ downloadProgress: step / steps });
  }
  const downloadError = fails ? new Error('The download was cut off') : undefined;
  service.setState({ isDownloading: false, downloadError, isUpdatePending: !fails });
  if (downloadError) throw downloadError;
  Object.assign(browserPhone().update ?? {}, { isFetched: true });
  return { isNew: true };
}

export const applyUpdate = async (): Promise<void> => window.location.reload();
