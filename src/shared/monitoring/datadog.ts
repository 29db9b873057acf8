import { monitoringService } from '@/shared/platform/monitoring';
import type { MonitoringSettings } from '@/shared/platform/monitoring-service';
import { reportable } from '@/shared/platform/private-texts';

export type Context = Record<string, unknown>;

type Report = () => unknown;

/** Reports from before monitoring has started, in their order. */
let early: Report[] | undefined = [];
let initialize: (() => void) | undefined;

/**
 * Says how monitoring starts. Whatever is reported before `startMonitoring` waits; an error that nobody
 * catches may end the app, so it can't, and starts monitoring itself.
 */
export function startMonitoringLater(run: () => void) {
  initialize = run;
  quietly(() =>
    monitoringService.watchUntilStart((error) => {
      Datadog.addError(error);
      startMonitoring();
    }),
  );
}

export function startMonitoring() {
  const run = initialize;
  initialize = undefined;
  run?.();
}

/** The one way to report to monitoring. Nothing here raises or makes its caller wait. */
export const Datadog = {
  init(shared: MonitoringSettings['shared'], platform: MonitoringSettings['platform']) {
    quietly(() => monitoringService.init(shared, platform));
    const waiting = early;
    early = undefined;
    waiting?.forEach(quietly);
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

function send(report: Report) {
  if (early) early.push(report);
  else quietly(report);
}

// Reports are made inside failure handlers: a report that fails must not become the next failure.
function quietly(report: Report) {
  try {
    Promise.resolve(report()).catch(() => {});
  } catch {}
}
