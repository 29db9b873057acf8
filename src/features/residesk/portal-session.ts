import { Datadog } from '@/shared/monitoring/datadog';
import { clearCookies } from '@/shared/platform/web-cookies';
import { authActor } from '@/shared/session/auth-actor';
import { getAccessToken } from '@/shared/session/get-access-token';
import { currentUnitSelector } from '@/shared/session/selectors';
import { Attempt } from './downloads/attempt';
import { AuthenticationError, OtherHomeError } from './downloads/transfer-errors';
import { createVhost, getBaseUri, getHomePageUri } from './portal/portal-hosts';
import { isPortalPage } from './portal/portal-pages';

/*
 * The phone has one session of the portal: a cookie that the page, its forms and the downloads send, for one
 * resident and one home. The page begins it with its first address; a download that finds it over signs in anew.
 * Only one of them does so at a time, or a late answer would put the page into another home.
 */

/** The home that the resident has chosen in the page itself. */
let unitUrl: string | undefined;
/** Settles when the page that opens is there, or has failed. */
let pageStart = Promise.resolve();
let signIn: { attempt: Attempt; end: Promise<void> } | undefined;
let tellDownloads = () => {};

const selectedUnit = () => currentUnitSelector(authActor.getSnapshot());

/** Names the home that the page shows. Back at the app's own, the page names that one too. */
export function homeOfSession(): string {
  const { uuid = '' } = selectedUnit() ?? {};
  return unitUrl?.includes(uuid) === false ? unitUrl : uuid;
}

export const noteHomeOfPage = (url: string) => void (unitUrl = url);

/** The page signs in by itself. Until the returned function is called, downloads wait. */
export function beginPage(): () => void {
  unitUrl = undefined;
  let end = () => {};
  pageStart = new Promise((resolve) => (end = resolve));
  tellDownloads();
  return end;
}

/** Any answer of the portal may renew the cookie, so a download that waits for one has to ask anew. */
export const onNextPage = (listener: () => void) => void (tellDownloads = listener);

/** Settles when no download can change the session any more. */
export async function endSignIn(): Promise<void> {
  signIn?.attempt.giveUp();
  await signIn?.end.catch(() => {});
}

/** At a sign-out, and before the first page, or a former resident would still be signed in there. */
export async function endSession(): Promise<void> {
  await endSignIn();
  await clearCookies();
}

/** Settles once the page is there; fails when it shows another home. */
export async function havePageOf(home: string): Promise<void> {
  await pageStart;
  if (home !== homeOfSession()) throw new OtherHomeError('Transfer: Another home is open');
}

/** For a download that the portal refuses. */
export async function renewSession(home: string): Promise<void> {
  await havePageOf(home);
  signIn ??= beginSignIn();
  await signIn.end;
}

function beginSignIn() {
  const attempt = new Attempt();
  const end = oauthLogin(attempt)
    .catch((error: unknown) => {
      if (attempt.isGivenUp) return;
      const message = 'Transfer: Could not authenticate';
      if (error instanceof AuthenticationError) Datadog.logError(message, { error });
      else Datadog.logWarn('Transfer: Network error', { error });
      throw new AuthenticationError(message);
    })
    .finally(() => {
      attempt.end();
      signIn = undefined;
    });
  return { attempt, end };
}

async function oauthLogin(attempt: Attempt) {
  const unit = selectedUnit();
  if (!unit) throw new Error('No home is selected');
  const vhost = createVhost(unit.vhostUrl);
  const { units } = authActor.getSnapshot().context;
  const isOnlyHome = units.every(
    ({ uuid, vhostUrl }) => uuid === unit.uuid || vhostUrl !== unit.vhostUrl,
  );

  const accessToken = await getAccessToken(authActor, 'reactive');
  const headers = { Authorization: `Bearer ${accessToken}`, 'X-Requested-By': 'api' };
  // Of several homes, the page's own address opens the right one at once. With a request for each step, what
  // the resident sends in between would go to another home.
  const [method, address] = isOnlyHome
    ? ['POST', `${getBaseUri(vhost)}/oauth/login`]
    : ['GET', getHomePageUri(vhost, { unit_uid: unit.uuid })];
  await send(address, attempt, { method, headers });
  // The address comes from a page: the session goes nowhere but to the portal.
  if (unitUrl && isPortalPage(unitUrl, vhost)) {
    await send(unitUrl, attempt, {
      method: 'PATCH',
      redirect: 'error',
      headers: { Accept: 'application/json', 'X-Requested-By': 'api' },
    });
  }
}

async function send(url: string, attempt: Attempt, request: RequestInit) {
  attempt.hear();
  const { signal } = attempt;
  const { ok, status } = await fetch(url, { ...request, signal, credentials: 'include' });
  if (!ok) throw new AuthenticationError(`${request.method} ${url}: ${status}`);
}
