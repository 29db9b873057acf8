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
 * resident and one home. The page begins it with its first address. When it is over, `renewSession` signs in
 * anew beneath the page. One of them does so at a time; whatever belongs to the page, the home or the
 * resident before has ended by then, as its late answer would take the session over.
 */

/** Whether the portal has let the resident in, for the page that is open. */
let isOpen = false;
/** The home that the page shows, if the resident has chosen another one there. */
let unitUrl: string | undefined;
/** Settles when the page that opens is there, or has failed. */
let pageStart = Promise.resolve();
let signIn: { attempt: Attempt; end: Promise<void> } | undefined;
let tellDownloads = () => {};

const selectedUnit = () => currentUnitSelector(authActor.getSnapshot());

/** Names the home that the page shows. */
export const homeOfSession = () => [selectedUnit()?.uuid, unitUrl].join(' ');

export const noteHomeOfPage = (url: string) => void (unitUrl = url);

/** The page signs in by itself, with its first address. Until the returned function is called, others wait. */
export function beginWithPage(): () => void {
  isOpen = false;
  unitUrl = undefined;
  let end = () => {};
  pageStart = new Promise((resolve) => (end = resolve));
  tellDownloads();
  return end;
}

/** For the downloads: any answer of the portal may renew the cookie, so what waits for one has to ask anew. */
export const onNextPage = (listener: () => void) => void (tellDownloads = listener);

export const notePageOpen = () => void (isOpen = true);

/** Settles when nothing that was begun before can change the session any more. */
export async function endSignIn(): Promise<void> {
  signIn?.attempt.giveUp();
  await signIn?.end.catch(() => {});
}

/** At a sign-out, and before the first page, or a former resident would still be signed in there. */
export async function endSession(): Promise<void> {
  isOpen = false;
  await endSignIn();
  await clearCookies();
}

/** Settles once the session is that of the home; fails when another one is open, or the portal lets nobody in. */
export async function haveSession(home = homeOfSession()): Promise<void> {
  await pageStart;
  if (home !== homeOfSession()) throw new OtherHomeError('Transfer: Another home is open');
  if (isOpen) return;
  signIn ??= beginSignIn();
  await signIn.end;
}

/** The same, where the portal takes the session at hand no longer. */
export function renewSession(home?: string): Promise<void> {
  isOpen = false;
  return haveSession(home);
}

/** Renews the session for a page that is to load anew. Fails as long as the portal can't show it. */
export async function readyPage(address?: string): Promise<void> {
  await renewSession();
  const unit = selectedUnit();
  if (!address || !unit || !isPortalPage(address, createVhost(unit.vhostUrl))) return;
  // Its answer may renew the cookie, too.
  signIn ??= beginSignIn(async ({ signal }) => {
    const { ok, status } = await fetch(address, { signal, credentials: 'include' });
    // What a form was sent to may have no page of its own: the phone still has that answer.
    if (!ok && ![404, 405].includes(status)) throw new Error(`The page to go back to: ${status}`);
  });
  await signIn.end;
}

function beginSignIn(work = oauthLogin) {
  const attempt = new Attempt();
  const succeed = () => void (isOpen = !attempt.isGivenUp);
  const fail = (error: unknown) => {
    if (attempt.isGivenUp) return;
    const message = 'Transfer: Could not authenticate';
    if (error instanceof AuthenticationError) Datadog.logError(message, { error });
    else Datadog.logWarn('Transfer: Network error', { error });
    throw new AuthenticationError(message);
  };
  const end = work(attempt)
    .then(succeed, fail)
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
