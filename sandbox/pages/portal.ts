/*
 * Serves a small resident portal for the app's web view: sign-in, a home page, payments, documents
 * and signing. A sign-in route turns the app's token into a session in memory and leaves its id in
 * a cookie, and later requests find the resident and unit through that cookie. Most pages are
 * built by show, which checks the session and the link before it asks for the content. Buttons and
 * links speak to the app through posted messages or through addresses with a scheme of their own.
 */
import { randomUUID } from 'node:crypto';
import { origin, readForm, redirect, send, sendPage, type Exchange, type Routes } from '../http.ts';
import { isResidentName, type ResidentName } from '../seed/resident-names.ts';
import type { Servers } from '../servers.ts';
import { chargesHandler, chargesPage } from './charges.ts';
import { documentList, sendDocument } from './portal-documents.ts';
import { escapeHtml, page } from './page.ts';
import { signatureHandler, signingPage } from './signing.ts';

const cookieName = '_residesk_app_session';

/**
 * The unit is null when the sign-in named none or the resident has no home.
 */
type Session = { resident: ResidentName; unit: string | null };

/**
 * Stringified twice: the inner call makes the message, the outer one turns it into a JavaScript
 * string literal. LOGOUT becomes postMessage("{\"type\":\"LOGOUT\"}"), and a payload that is left
 * out leaves no key.
 */
const post = (type: string, payload?: object) =>
  `ReactNativeWebView.postMessage(${JSON.stringify(JSON.stringify({ type, payload }))})`;
/**
 * The call holds double quotes and sits in a double-quoted attribute, so without the escaping the
 * attribute would end at the first of them.
 */
const button = (label: string, type: string, payload?: object) =>
  `<button class="also" onclick="${escapeHtml(post(type, payload))}">${label}</button>`;
const navigate = (type: string) =>
  `react-js-navigation://${encodeURIComponent(JSON.stringify({ type }))}`;

const style = `
  body { align-content: start } .mark { display: none } h1 { margin-top: 0 }
  input { width: 100%; margin: 4px 0 12px; padding: 12px; font: inherit; color: inherit;
    background: var(--card); border: 1px solid var(--line); border-radius: 12px }
  nav { display: flex; flex-wrap: wrap; gap: 4px 16px; margin: 0 0 20px } a { color: var(--accent) }
  .also { padding: 10px 16px; margin: 0 8px 8px 0; border: 1px solid var(--line); border-radius: 999px;
    background: var(--card); color: inherit }
  iframe { width: 100%; height: 72px; border: 0; border-radius: 12px }`;

/**
 * A fresh form has no where at all and shows no alert; one that was sent with where left blank
 * does. That field isn't marked required, so the browser lets it go out blank and the server gets
 * to answer.
 */
const repairForm = ({ what = '', where }: Record<string, string> = {}) => `
  <form method="post" action="/requests">
    ${where === '' ? '<p role="alert">Please say where it is.</p>' : ''}
    <label for="what">What needs repair?</label>
    <input id="what" name="what" required value="${escapeHtml(what)}">
    <label for="where">Where is it?</label><input id="where" name="where">
    <button class="main">Send</button>
  </form>`;

/** A link of the move-in says who comes and, where something is signed, that it is signed from afar. */
const isWhole = ({ pathname, searchParams }: URL) =>
  !searchParams.has('return_to') ||
  (searchParams.has('tenant_uuid') &&
    (pathname === '/payments' || searchParams.get('remote') === 'true'));

/** The portal site of each home, as the app shows it: it knows its resident by the app's token. */
export function portalRoutes({ residents, identity }: Servers): Routes {
  const sessions = new Map<string, Session>();
  const sessionOf = ({ headers }: Exchange) =>
    sessions.get(new RegExp(`${cookieName}=([^;]+)`).exec(headers.cookie ?? '')?.[1] ?? '');

  // Must run before the answer is sent, as the cookie is one of its headers. The session object is
  // stored as it is: when it is begun again under a new id, the old id still leads to the same
  // object.
  const begin = ({ response }: Exchange, session: Session) => {
    const id = randomUUID();
    sessions.set(id, session);
    response.setHeader('Set-Cookie', `${cookieName}=${id}; Path=/`);
  };

  // Gives an empty object without a session, so callers may read moveIn or charges and find
  // undefined. The move-in is the state's own object, not a copy, and signatureHandler relies on
  // that to change it.
  const homeOf = (exchange: Exchange) => {
    const { resident, unit } = sessionOf(exchange) ?? {};
    if (!resident) return {};
    const { units, moveIns, moveInCharges } = residents.state(resident);
    const residencyId = units[unit ?? '']?.residencyId ?? '';
    return { moveIn: moveIns[residencyId], charges: moveInCharges[residencyId] };
  };

  // A unit that is null or unknown falls back to the first home, and a resident without homes gets
  // the plain words. Escaped here, because show puts the result straight into HTML.
  const addressOf = ({ resident, unit }: Session) => {
    const { units } = residents.state(resident);
    const { address } = units[unit ?? ''] ?? Object.values(units)[0] ?? {};
    return escapeHtml(address ? `${address.address1}, ${address.address2 ?? ''}` : 'Your home');
  };

  const show =
    (title: string, content: (exchange: Exchange) => string, status = 200) =>
    async (exchange: Exchange) => {
      const session = sessionOf(exchange);
      if (!session) return send(exchange, 401);
      // A link with return_to needs tenant_uuid and, outside /payments, also remote=true. So
      // /lease_documents/7?return_to=x&tenant_uuid=t gets 404, while /lease_documents/7 alone
      // passes.
      if (!isWhole(exchange.url)) {
        // The app itself can't tell why its page is missing.
        console.error(
          `The portal's link to ${exchange.url.pathname} lacks tenant_uuid or remote=true.`,
        );
        return send(exchange, 404);
      }
      const menu = `<nav><a href="/">Home</a> <a href="/payments">Payments</a>
        <a href="/documents">Documents</a></nav><p class="quiet">${addressOf(session)}</p>`;
      return sendPage(exchange, page(title, menu + content(exchange), style), status);
    };

  const thank = show('Thank you', () => '<p>We look at it within two days.</p>');

  const start = show(
    'What can we do for you?',
    (exchange) => `
        ${repairForm()}
        <h2>More</h2>
        ${button('Write to your manager', 'OPEN_CHAT')}
        ${button('Pay by phone', 'WALLET_PAYMENT')}
        ${button('Other home', 'SWITCH_UNIT', { unitUrl: `${origin(exchange)}/units/2` })}
        ${button('Session over', 'SESSION_TIMED_OUT')}
        ${button('Sign out', 'LOGOUT')}
        <p class="quiet" id="heard" role="status"></p>
        <p><a href="${navigate('OPEN_CHAT')}">Messages</a> · <a href="https://city.example/parking?code=1">Parking rules</a>
        · <a href="hearthlane://native/messages">Open in the app</a> · <a href="tel:+12065550100">Call us</a>
        · <a href="http://localhost:9781/">Sign in again</a></p>
        <iframe title="Advertisement" src="${origin(exchange).replace('localhost', '127.0.0.1')}/advertisement"></iframe>
        <script>addEventListener('message', ({ data }) => { heard.textContent = data })</script>`,
  );

  return {
    'POST /oauth/login': async (exchange) => {
      const resident = await identity.caller(exchange);
      if (!isResidentName(resident)) return send(exchange, 401);
      // Of several homes, this opens the first.
      const [unit = null] = Object.keys(residents.state(resident).units);
      begin(exchange, { resident, unit });
      return send(exchange, 204);
    },

    'GET /oauth/redirect': async (exchange) => {
      const { searchParams } = exchange.url;
      const caller = await identity.caller(exchange);
      // A browser's frame brings only the cookie that the app's own request has left.
      const resident = isResidentName(caller) ? caller : sessionOf(exchange)?.resident;
      if (!resident) return send(exchange, 401);
      // Starts a new session even when the caller came by cookie, so that the unit named in this
      // link takes hold.
      begin(exchange, { resident, unit: searchParams.get('unit_uid') });
      return redirect(exchange, new URL(searchParams.get('url') ?? '/', origin(exchange)).href);
    },

    'PATCH /units/*': (exchange) => {
      const session = sessionOf(exchange);
      if (!session) return send(exchange, 401);
      // The last part of the path becomes the unit, so /units/2 gives '2'. The cookie can stay,
      // since the session behind it is changed in place.
      session.unit = exchange.url.pathname.split('/').at(-1) ?? null;
      return send(exchange, 204);
    },

    'GET /': start,
    // Where it lies on a real portal, and where the move-in leads.
    'GET /connect': start,
    'POST /requests': (exchange) => {
      const request = readForm(exchange);
      // As portals do: the form comes back, filled in, with its mistakes.
      return request.where
        ? thank(exchange)
        : show('Almost there', () => repairForm(request), 422)(exchange);
    },
    'GET /payments': show('Payments', (exchange) => chargesPage(homeOf(exchange).charges)),
    'POST /payments': chargesHandler(homeOf),
    'GET /documents': show('Documents', documentList),
    'GET /documents/*': (exchange) => {
      const session = sessionOf(exchange);
      // The page to sign in, as if all were well.
      if (!session) return sendPage(exchange, page('Sign in', '<p>Please sign in again.</p>'));
      // Portals renew the cookie with any answer.
      begin(exchange, session);
      return sendDocument(exchange);
    },
    'GET /lease_documents/*': show('Your lease', signingPage),
    'GET /forms/documents/*': show('Your document', signingPage),
    'POST /signatures': signatureHandler((exchange) => homeOf(exchange).moveIn),
    // A portal that doesn't take its own session.
    'GET /session-over': show('One moment', () => `<script>${post('SESSION_TIMED_OUT')}</script>`),

    // A foreign page inside the portal, which sends the portal's own messages.
    'GET /advertisement': (exchange) =>
      sendPage(
        exchange,
        `<!doctype html><title>Advertisement</title><style>body { margin: 0; padding: 12px;
          font: 14px system-ui, sans-serif; background: #ffe8a3; color: #3d2f00 }</style>
        Movers with a heart, from $99
        <script>${post('LOGOUT')}; top.postMessage('{"type":"LOGOUT"}', '*');
        location.href = '${navigate('LOGOUT')}'</script>`,
      ),
  };
}
