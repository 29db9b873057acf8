/*
 * Books calls for a move on widgets that open with a one-time token. The first widget shows the
 * times itself, while the second puts a partner's page into a frame. A pressed time is posted to
 * /scheduling/calls, which marks the move as scheduled, and the page reports the booking after
 * that has succeeded: to the app directly, or to the parent of the frame, which then tells the
 * app.
 */
import { randomUUID } from 'node:crypto';
import { readJson, send, sendJson, sendPage, type Exchange, type Routes } from '../http.ts';
import { residentNames } from '../seed/resident-names.ts';
import type { Servers } from '../servers.ts';
import { page } from './page.ts';

const times = ['Tuesday, 9:30 AM', 'Wednesday, 2:00 PM', 'Friday, 11:15 AM'];

const style = `
  body { align-content: start } .mark { display: none } h1 { margin: 0 0 12px; font-size: 22px }
  button { margin-bottom: 12px } iframe { width: 100%; height: 340px; border: 0 }`;

/** Offers a few times. The one that is pressed is booked, and `tell` says so to whoever shows the page. */
const offer = (title: string, residencyId: string, tell: string) =>
  page(
    title,
    `<div id="times">${times.map((time) => `<button class="main">${time}</button>`).join('')}</div>
    <p id="said" role="status"></p>
    <script>times.onclick = async ({ target }) => {
      if (target.tagName !== 'BUTTON') return;
      const body = JSON.stringify({ residencyId: ${JSON.stringify(residencyId)} });
      const answer = await fetch('/scheduling/calls', { method: 'POST', body }).catch(() => undefined);
      if (!answer?.ok) return void (said.textContent = 'Please pick another time.');
      times.hidden = true;
      said.textContent = 'You are booked for ' + target.textContent + '.';
      const { uri } = await answer.json();
      ${tell}
    }</script>`,
    style,
  );

/**
 * The API's pages on which a call with a concierge is booked. Each lets in whoever has a one-time token,
 * once. On the one, the app tells the API of the call; on the other the partner does.
 */
export function schedulingRoutes({ residents }: Servers): Routes {
  // Asked for at each call, and across the residents, since a token or a move's id alone doesn't
  // say whose it is.
  const states = () => residentNames.map((name) => residents.state(name));

  // Call it once per request, because a token that matches is used up by the check.
  const isAdmitted = ({ url }: Exchange) => {
    const ask = (name: string) => url.searchParams.get(name) ?? '';
    const token = ask('auth_token');
    const state = states().find(({ authTokens }) => authTokens[token] === 'utility_concierge');
    if (!state) return false;
    // Removed before the user and the residency are compared, so a right token with a wrong
    // user_id is spent too. A token with another purpose is not found above and stays.
    delete state.authTokens[token];
    return state.user.id === ask('user_id') && ask('residency_id') in state.utilities;
  };

  return {
    'GET /onboarding/utilities/calendly_widget': (exchange) => {
      if (!isAdmitted(exchange)) return send(exchange, 403);
      const residencyId = exchange.url.searchParams.get('residency_id') ?? '';
      // This is source text for the page, not a value: uri is the variable that the script in
      // offer takes from the answer just before tell runs.
      const event = `{ event: 'calendly.event_scheduled', payload: { invitee: { uri } } }`;
      const tell = `ReactNativeWebView.postMessage(JSON.stringify(${event}));`;
      return sendPage(exchange, offer('Pick a time', residencyId, tell));
    },

    'GET /onboarding/utilities/kickflip_widget': (exchange) => {
      if (!isAdmitted(exchange)) return send(exchange, 403);
      const partner = exchange.url.searchParams.get('scheduling_url') ?? '';
      const frame = `<iframe id="partner" title="Pick a time"></iframe>
        <script>partner.src = ${JSON.stringify(partner).replaceAll('<', '\\u003c')};
        addEventListener('message', ({ source, data }) => {
          if (source !== partner.contentWindow || data !== 'booked') return;
          ReactNativeWebView.postMessage(JSON.stringify({ type: 'kickflip.call_scheduled' }));
        })</script>`;
      return sendPage(exchange, page('Your movers call you', frame, style));
    },

    // The partner's own page. It knows the move by its id.
    'GET /scheduling/move': (exchange) => {
      const id = exchange.url.searchParams.get('id') ?? '';
      const isKnown = states().some(({ utilities }) => id in utilities);
      // The language has to be present, though its value isn't read.
      if (!isKnown || !exchange.url.searchParams.has('language')) return send(exchange, 404);
      return sendPage(exchange, offer('Pick a time', id, `parent.postMessage('booked', '*');`));
    },

    'POST /scheduling/calls': (exchange) => {
      const id = String(readJson(exchange)?.residencyId);
      const move = states().find(({ utilities }) => id in utilities)?.utilities[id]?.move;
      // Also reached when the residency is known but its utilities have no move.
      if (!move) return send(exchange, 404);
      move.status = 'Scheduled';
      // The first widget passes this uri on to the app, while the partner's page makes no use of
      // it.
      return sendJson(exchange, { uri: `https://scheduling.example/invitees/${randomUUID()}` });
    },
  };
}
