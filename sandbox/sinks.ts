import { send, type Handler, type Routes } from './http.ts';

const take: Handler = (exchange) => send(exchange, 204);

/** What the app reports about itself: `GET /sandbox/requests` shows it. */
export const sinkRoutes: Routes = {
  'POST /monitoring': take,
  'POST /analytics': take,
  'POST /analytics/*': take,
  'PUT /push_notifications/register': take,
};
