import { monitoringService } from '@/shared/platform/monitoring';
import type { MonitoringSettings } from '@/shared/platform/monitoring-service';
import { reportable } from '@/shared/platform/private-texts';

export type Context = Record<string, unknown>;

/** The one way to report to monitoring. Nothing here raises or makes its caller wait. */
export const Datadog = {
  init(shared: MonitoringSettings['shared'], platform: MonitoringSettings['platform']) {
    send(() => monitoringService.init(shared, platform));
  },
  addError(error: unknown, context?: Context) {
    send(() => monitoringService.addError(error, context));
  },
  logError: (message: string, context?: Context) => log('error', message, context),
  logWarn: (message: string, context?: Context) => log('warn', message, context),
  logInfo: (message: string, context?: Context) => log('info', message, context),
  logDebug: (message: string, context?: Context) => log('debug', message, context),
  /** A control is named by its tracking id, never by its text. */
  addPress(trackingId: string) {
    send(() => monitoringService.addPress(trackingId));
  },
  setGlobalAttribute(name: string, value: unknown) {
    send(() => monitoringService.setGlobalAttribute(name, value));
  },
  /** Later events carry this user; without an id the user is detached. */
  setUser(id?: string) {
    send(() => monitoringService.setUser(id));
  },
  startView(key: string, name: string) {
    send(() => monitoringService.startView(key, name));
  },
};

function log(level: 'error' | 'warn' | 'info' | 'debug', message: string, context?: Context) {
  send(() => monitoringService.log(level, reportable(message), context));
}

// Reports are made inside failure handlers: a report that fails must not become the next failure.
function send(report: () => unknown) {
  try {
    Promise.resolve(report()).catch(() => {});
  } catch {}
}
