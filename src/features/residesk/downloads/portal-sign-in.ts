import { Datadog } from '@/shared/monitoring/datadog';
import { getHomePageUri, type InternalVhost } from '../portal/portal-hosts';
import { isPortalPage } from '../portal/portal-pages';
import type { Attempt } from './attempt';
import { AuthenticationError } from './transfer-errors';
import { withoutCredentials } from './without-credentials';

type SignIn = {
  vhost: InternalVhost;
  accessToken: string;
  /** The home that the new session begins with. */
  unitUid: string;
  /** The home that the portal's page shows, if the resident has chosen another one there. */
  selectedUnitUrl: string | null;
  attempt: Attempt;
};

/** Gets a new session of the portal. The cookie that it brings serves the downloads and the page. */
export async function oauthLogin({
  vhost,
  accessToken,
  unitUid,
  selectedUnitUrl,
  attempt,
}: SignIn) {
  const headers = { Authorization: `Bearer ${accessToken}`, 'X-Requested-By': 'api' };
  try {
    // As the page itself signs in: of all the portal's ways, this one alone takes a home.
    const address = getHomePageUri(vhost, { unit_uid: unitUid });
    await send(address, attempt, { method: 'GET', headers });
    // The address comes from a page: the session goes nowhere but to the portal.
    if (selectedUnitUrl && isPortalPage(selectedUnitUrl, vhost)) {
      await send(selectedUnitUrl, attempt, {
        method: 'PATCH',
        redirect: 'error',
        headers: { Accept: 'application/json', 'X-Requested-By': 'api' },
      });
    }
  } catch (error) {
    const message = 'Transfer: Could not authenticate';
    if (!attempt.isGivenUp) sendHttpErrorToDatadog(message, error);
    throw new AuthenticationError(message);
  }
}

type PortalRequest = { method: string; headers: Record<string, string>; redirect?: 'error' };

/** The portal has answered, and refuses. */
class RefusedRequest extends Error {
  constructor(readonly metadata: { request: object; response: object }) {
    super('The portal refuses a request');
  }
}

async function send(url: string, attempt: Attempt, request: PortalRequest) {
  const { signal } = attempt;
  const answer = await fetch(url, { ...request, signal, credentials: 'include' });
  attempt.hear();
  if (answer.ok) return;
  throw new RefusedRequest({
    request: { method: request.method, url, headers: withoutCredentials(request.headers) },
    response: {
      status: answer.status,
      statusText: answer.statusText,
      headers: withoutCredentials(Object.fromEntries(answer.headers)),
    },
  });
}

function sendHttpErrorToDatadog(message: string, error: unknown) {
  if (error instanceof RefusedRequest) {
    Datadog.logError(message, { error: new Error(message), metadata: error.metadata });
  } else {
    Datadog.logWarn('Transfer: Network error', { error });
  }
}
