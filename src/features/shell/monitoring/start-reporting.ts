import { startTracker } from '@/shared/analytics/start-analytics';
import { startMonitoring } from '@/shared/monitoring/datadog';

let hasStarted = false;

/**
 * Loads the large libraries of monitoring and analytics. Call it once a page shows, for no page needs them:
 * reports wait until then.
 */
export function startReporting() {
  if (hasStarted) return;
  hasStarted = true;
  startMonitoring();
  void startTracker();
}
