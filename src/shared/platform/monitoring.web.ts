import { describeContext, describeError, type MonitoringService } from './monitoring-service';
import { postToStandIn } from './stand-in-servers';

const attributes: Record<string, unknown> = {};
let user: string | undefined;

const send = (type: string, data: Record<string, unknown>) =>
  postToStandIn('/monitoring', { type, ...data, user, attributes });

export const monitoringService: MonitoringService = {
  watchUntilStart() {},
  init: ({ env, version, serviceName }) => send('start', { env, version, serviceName }),
  addError: (error, context) =>
    send('error', { error: describeError(error), context: describeContext(context) }),
  log: (level, message, context) =>
    send('log', { level, message, context: describeContext(context) }),
  addPress: (trackingId) => send('press', { trackingId }),
  setGlobalAttribute: (name, value) => void (attributes[name] = value),
  setUser: (id) => void (user = id),
  startView: (key, name) => send('view', { key, name }),
};
