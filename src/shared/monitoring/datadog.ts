import { monitoringService } from '@/shared/platform/monitoring';
import type { MonitoringSettings } from '@/shared/platform/monitoring-service';
import { reportable } from '@/shared/platform/private-texts';

export type Context = Record<string, unknown>;

type Report = () => unknown;

/** What is reported before monitoring has started, in its order. */
let early: Report[] | undefined = [];
let initialize: (() => void) | undefined;

const LATEST_START_MS = 5_000;

/**
 * Monitoring's library is large, and the first page comes sooner without it. Whatever is reported before
 * `startMonitoring` waits. An error that nobody catches may end the app, so that one can't.
 */
export function startMonitoringLater(run: () => void) {
  initialize = run;
  quietly(() =>
    monitoringService.watchUntilStart((error) => {
      Datadog.addError(error);
      startMonitoring();
    }),
  );
  setTimeout(startMonitoring, LATEST_START_MS);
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
    early?.forEach(quietly);
    early = undefined;
  },
  addError(error: unknown, context?: Context) {
    send(() => monitoringService.addError(error, context));
  },
  logError: (message: string, context?: Context) => log('error', message, context),
  logWarn: (message: string, context?: Context) => log('warn', message, context),
  logInfo: (message: string, context?: Context) => log('info', message, context),
  logDebug: (message: string, context?: Context) => log('debug', message, context),
  /** By what a control is, never by what it says. */
  addPress(trackingId: string) {
    quietly(() => monitoringService.addPress(trackingId));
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
  /** By what a control is, never by what it says. */
  addPress(trackingId: string) {
    send(() => monitoringService.addPress(trackingId));
  },
  setGlobalAttribute(name: string, value: unknown) {
    send(() => monitoringService.setGlobalAttribute(name, value));
  },
}

// Reports are made inside failure handlers: a report that fails must not become the next failure.
function quietly(report: Report) {
  try {
    Promise.resolve(report()).catch(() => {});
  } catch {}
}
