import type { DatadogConfig } from '@/shared/monitoring/datadog-config';

type Context = Record<string, unknown>;

/** What monitoring needs of the service behind it, on the phone and in a browser. */
export type MonitoringService = {
  init(shared: DatadogConfig['shared'], platform: DatadogConfig['platform']): unknown;
  addError(error: unknown, context?: Context): unknown;
  log(level: 'error' | 'warn' | 'info' | 'debug', message: string, context?: Context): unknown;
  setGlobalAttribute(name: string, value: unknown): unknown;
  setUser(id?: string): unknown;
  startView(key: string, name: string): unknown;
};

/** An error, or whatever was thrown in its place, as plain fields that survive JSON. */
export function describeError(error: unknown): {
  name: string;
  message: string;
  stack?: string;
  cause?: string;
} {
  if (!(error instanceof Error)) return { name: typeof error, message: String(error) };
  const { name, message, stack, cause } = error;
  return { name, message, stack, ...(cause !== undefined && { cause: String(cause) }) };
}

/** A context in which every error, at any depth, is spelled out: JSON would make it "{}". */
export const describeContext = (context: Context = {}): Context =>
  JSON.parse(
    JSON.stringify(context, (_key, value) =>
      value instanceof Error ? describeError(value) : value,
    ),
  );
