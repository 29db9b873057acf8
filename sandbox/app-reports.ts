import build from '../src/shared/configuration/build.json' with { type: 'json' };
import { readJson, send, type Handler, type Routes } from './http.ts';
import type { Servers } from './servers.ts';
import { isResidentName } from './seed/resident-names.ts';

const take: Handler = (exchange) => send(exchange, 204);

/** What the app reports about itself: `GET /sandbox/requests` shows it. */
export const appReportRoutes = ({ identity }: Servers): Routes => ({
  'POST /monitoring': take,
  'POST /analytics': take,
  'POST /analytics/*': take,
  'PUT /push_notifications/register': async (exchange) => {
    if (!isResidentName(await identity.caller(exchange))) return send(exchange, 401);
    const { device_id, token_type, build_suffix } = readJson(exchange) ?? {};
    const isKnown = token_type === build.pushTokenType && build_suffix === build.pushBuildSuffix;
    return send(exchange, device_id && isKnown ? 204 : 400);
  },
});
