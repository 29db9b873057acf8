import { describeContext, describeError, type MonitoringService } from './monitoring-service';
import { postToStandIn } from './stand-in-servers';

/** They come in groups. One by one, they would be a third of all that the app sends. */
const GATHER_MS = 200;

const attributes: Record<string, unknown> = {};
let user: string | undefined;
let gathered: Record<string, unknown>[] = [];

function send(type: string, data: Record<string, unknown>) {
  if (gathered.length === 0) setTimeout(post, GATHER_MS);
  gathered.push({ type, ...data, user, attributes: { ...attributes } });
}

function post() {
  const reports = gathered;
  gathered = [];
  // What can't be sent troubles nobody.
  if (reports.length > 0) postToStandIn('/monitoring', { reports }).catch(() => {});
}
window.addEventListener('pagehide', post);

export const monitoringService: MonitoringService = {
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
