import { sendJson, type Routes } from './http.ts';
import type { Servers } from './servers.ts';
import { isResidentName } from './seed/resident-names.ts';

/** Every build is welcome. A test that needs another answer prepares one for the path. */
export const versionCheckRoutes = ({ identity }: Servers): Routes => ({
  'POST /version_check': (exchange) => sendJson(exchange, { update: 'none' }),
  'POST /user_version_check': async (exchange) =>
    isResidentName(await identity.caller(exchange))
      ? sendJson(exchange, { update: 'none' })
      : sendJson(exchange, { error: 'invalid_token' }, 401),
});
