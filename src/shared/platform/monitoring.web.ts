import { buildVariables } from '@/shared/configuration/build-variables';
import { describeContext, describeError, type MonitoringService } from './monitoring-service';

const attributes: Record<string, unknown> = {};
let user: string | undefined;

function send(type: string, data: Record<string, unknown>) {
  const url = buildVariables.EXPO_PUBLIC_MONITORING_URL;
  if (!url) return;
  return fetch(url, {
    method: 'POST',
    keepalive: true,
    headers: { 'Content-Type': 'application/json' },
    body: JSON.stringify({ type, ...data, user, attributes }),
  });
}

export const monitoringService: MonitoringService = {
  init: ({ env, version, serviceName }) => send('start', { env, version, serviceName }),
  addError: (error, context) =>
    send('error', { error: describeError(error), context: describeContext(context) }),
  log: (level, message, context) =>
    send('log', { level, message, context: describeContext(context) }),
  setGlobalAttribute: (name, value) => void (attributes[name] = value),
  setUser: (id) => void (user = id),
  startView: (key, name) => send('view', { key, name }),
};
