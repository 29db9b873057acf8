import { send, type Handler, type Routes } from './http.ts';
import type { Servers } from './servers.ts';
import { isResidentName } from './seed/resident-names.ts';

const take: Handler = (exchange) => send(exchange, 204);

/** What the app reports about itself: `GET /sandbox/requests` shows it. */
export const appReportRoutes = ({ identity }: Servers): Routes => ({
  'POST /monitoring': take,
  'POST /analytics': take,
  'POST /analytics/*': take,
  'PUT /push_notifications/register': async (exchange) =>
    send(exchange, isResidentName(await identity.caller(exchange)) ? 204 : 401),
});
