import { isRecord, readJson, sendJson, type Exchange, type Routes } from './http.ts';
import type { Servers } from './servers.ts';
import { isResidentName } from './seed/resident-names.ts';

const has = (record: unknown, ...names: string[]) =>
  isRecord(record) && names.every((name) => name in record);

/** The app goes on after a refusal, and nobody would notice: who tells too little is stopped as too old. */
function decide(exchange: Exchange, ...ofHome: string[]) {
  const told = readJson(exchange) ?? {};
  const isEnough =
    exchange.headers['accept-version'] === 'v1' &&
    has(told, ...ofHome) &&
    has(told.app, 'build_number', 'app_id', 'runtime_version', 'expo_update_id') &&
    has(told.device, 'os_type', 'os_version', 'device_type', 'model', 'language') &&
    /"version_number":"\d+(\.\d+){3}/.test(JSON.stringify(told.app));
  const alert = { title: 'The version check tells too little', button: 'Update' };
  const stop = { update: 'hard', alert, update_url: 'https://store.example/hearthlane' };
  return sendJson(exchange, isEnough ? { update: 'none' } : stop);
}

/** Every build is welcome. A test that needs another answer prepares one for the path. */
export const versionCheckRoutes = ({ identity }: Servers): Routes => ({
  'POST /version_check': (exchange) => decide(exchange),
  'POST /user_version_check': async (exchange) =>
    isResidentName(await identity.caller(exchange))
      ? decide(exchange, 'user_type', 'residency_id')
      : sendJson(exchange, { error: 'invalid_token' }, 401),
});
