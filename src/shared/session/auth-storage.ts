import { Constants } from '@/shared/configuration/constants';
import { Datadog } from '@/shared/monitoring/datadog';
import { secureStore } from '@/shared/platform/secure-store';
import { DeviceStorer } from '@/shared/storage/device-storer';
import { ResidentStorer } from '@/shared/storage/resident-storer';
import type { KeycloakTokens } from './auth-types';

const baseUrlKey = 'auth-storage';
const selectedUnitsKey = 'user-selected-units';
const lastHomeKey = 'last-home';

type StoredSession = { keycloakTokens: KeycloakTokens | null; baseUrl: string };

const tokenNames = ['accessToken', 'refreshToken', 'idToken'] as const;
/** What is stored isn't written again: a phone takes its time to encrypt it, and the first page waits. */
let storedTokens: KeycloakTokens | null = null;

export function getStorage(): StoredSession {
  const accessToken = secureStore.getItem('accessToken');
  const refreshToken = secureStore.getItem('refreshToken');
  const idToken = secureStore.getItem('idToken');
  const keycloakTokens =
    accessToken && refreshToken && idToken ? { accessToken, refreshToken, idToken } : null;
  storedTokens = keycloakTokens;
  return { keycloakTokens, baseUrl: readPersistedBaseUrl() };
}

let lastWrite: Promise<void> = Promise.resolve();

/**
 * Stores the session, or forgets the stored tokens. Never fails. Calls run one after another, so that
 * a deletion which takes its time can't undo what was written after it.
 */
export function setStorage(session: StoredSession): Promise<void> {
  lastWrite = lastWrite.then(() => write(session));
  return lastWrite;
}

async function write({ keycloakTokens, baseUrl }: StoredSession) {
  try {
    if (keycloakTokens) {
      writeTokens(keycloakTokens);
    } else {
      storedTokens = null;
      for (const name of tokenNames) await secureStore.deleteItem(name);
    }
  } catch (error) {
    Datadog.logError('Auth: Failed to persist to auth storage', { error });
  }
  persistBaseUrl(baseUrl);
}

function writeTokens(tokens: KeycloakTokens) {
  const given = tokenNames.filter((name) => tokens[name]);
  if (given.every((name) => tokens[name] === storedTokens?.[name])) return;
  storedTokens = null;
  for (const name of given) secureStore.setItem(name, tokens[name]!);
  storedTokens = tokens;
}

export const readPersistedBaseUrl = (): string =>
  readRecord(baseUrlKey).baseUrl || Constants.defaultBaseUrl;

export const persistBaseUrl = (baseUrl: string) =>
  DeviceStorer.setItem(baseUrlKey, JSON.stringify({ baseUrl }));

/** The home that was open last, where that opens with the home page. A sign-out forgets it. */
export const getLastHome = () => ResidentStorer.getItem(lastHomeKey);
export const setLastHome = (residencyId = '') => ResidentStorer.setItem(lastHomeKey, residencyId);

/** The unit that this user opened last on this device. */
export const getSelectedUnitForUser = (userId: string): string | null =>
  readRecord(selectedUnitsKey)[userId] || null;

export function setSelectedUnitForUser(userId: string, uuid: string) {
  const selectedUnits = { ...readRecord(selectedUnitsKey), [userId]: uuid };
  DeviceStorer.setItem(selectedUnitsKey, JSON.stringify(selectedUnits));
}

/** What can't be read counts as nothing remembered: it costs that entry, not the session. */
function readRecord(key: string): Record<string, string> {
  try {
    const record = JSON.parse(DeviceStorer.getItem(key) ?? '{}');
    if (typeof record === 'object' && record) return record;
  } catch {}
  Datadog.logError('Auth: Failed to read what the device keeps', { key });
  return {};
}
