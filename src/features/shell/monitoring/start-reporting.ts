import { startTracker } from '@/shared/analytics/start-analytics';
import { startMonitoring } from '@/shared/monitoring/datadog';

let hasStarted = false;

/**
 * Loads the libraries of monitoring and analytics, which are large. No page needs them to show: until
 * then what they are to report waits for them.
 */
export function startReporting() {
  if (hasStarted) return;
  hasStarted = true;
  startMonitoring();
  void startTracker();
}
