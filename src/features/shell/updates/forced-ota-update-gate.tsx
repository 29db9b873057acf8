import type { ReactNode } from 'react';
import { ForcedOTAUpdate } from './forced-ota-update';
import { useOTAUpdates } from './use-ota-updates';

/** Keeps the app back only while an update that it can't do without is installed. */
export function ForcedOTAUpdateGate({ children }: { children: ReactNode }) {
  const { forced, status, progress, retry } = useOTAUpdates();
  if (!forced) return children;
  return <ForcedOTAUpdate status={status} downloadProgress={progress ?? null} onRetry={retry} />;
}
