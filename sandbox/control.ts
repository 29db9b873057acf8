import type { PreparedAnswer } from './answers.ts';
import { isRecord, readJson, send, sendJson, type Exchange, type Routes } from './http.ts';
import type { Servers } from './servers.ts';
import { isResidentName, residentNames } from './seed/resident-names.ts';

/** How tests set up what the servers know and say, and read what they were asked. */
export const controlRoutes = ({ residents, storage, answers, requests }: Servers): Routes => ({
  // Sessions stay, so that tests can reset between cases without signing in again.
  'POST /sandbox/reset': (exchange) => {
    residents.reset();
    storage.clear();
    answers.clear();
    requests.clear();
    send(exchange, 204);
  },

  'PATCH /sandbox/state': (exchange) => {
    const { resident, patch } = readJson(exchange) ?? {};
    if (!isResidentName(resident)) {
      return refuse(exchange, `"resident" is one of: ${residentNames.join(', ')}.`);
    }
    if (!isRecord(patch)) return refuse(exchange, '"patch" is an object.');
    residents.patch(resident, patch);
    return sendJson(exchange, residents.state(resident));
  },

  'POST /sandbox/answers': (exchange) => {
    const prepared = readJson(exchange);
    if (typeof prepared?.field !== 'string') {
      return refuse(exchange, '"field" names a root field of the API or a path.');
    }
    answers.prepare(prepared as PreparedAnswer);
    return send(exchange, 204);
  },

  'GET /sandbox/requests': (exchange) => sendJson(exchange, requests.list()),
});

const refuse = (exchange: Exchange, message: string) => sendJson(exchange, { message }, 400);
