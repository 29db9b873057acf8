/*
 * Serves a lease to read and lets a resident sign an offer to renew it. The button posts to the
 * page's own address, so the offer's id travels in the path and the resident in the query. On
 * success the home's offers are gone from the resident's state, and the page hands redirectUri to
 * its opener or goes there itself.
 */
import { send, sendPage, type Exchange, type Routes } from '../http.ts';
import { isResidentName } from '../seed/resident-names.ts';
import type { Servers } from '../servers.ts';
import { page } from './page.ts';

const idOf = ({ url }: Exchange) => url.pathname.split('/').at(-1) ?? '';

/** A lease to read, and the page on which an offer to renew it is signed. */
export const renewalRoutes = ({ residents }: Servers): Routes => ({
  'GET /leases/*': (exchange) =>
    sendPage(exchange, page('Your lease', '<p>Signed by you and your property manager.</p>')),

  'GET /renewals/*': (exchange) =>
    sendPage(
      exchange,
      page(
        'Renew your lease',
        `<p>Signed with your name, by you and your property manager.</p>
        <button class="main" onclick="sign()">Sign</button>
        <p class="quiet" id="heard" role="status"></p>
        <script>
          async function sign() {
            const answer = await fetch(location.href, { method: 'POST' }).catch(() => {});
            if (!answer?.ok) return void (heard.textContent = 'That didn’t work. Please try again.');
            const back = new URLSearchParams(location.search).get('redirectUri');
            // A browser has no app that this address opens: there, the window of the app hears of it.
            if (opener) opener.postMessage(back, '*');
            else location.href = back;
          }
        </script>`,
      ),
    ),

  'POST /renewals/*': (exchange) => {
    const resident = exchange.url.searchParams.get('resident') ?? undefined;
    // An unknown or missing resident gets an empty set, so the look-up below ends in 404.
    const offers = isResidentName(resident) ? residents.state(resident).renewalOffers : {};
    const signed = offers[idOf(exchange)];
    if (!signed) return send(exchange, 404);
    // A lease is renewed once.
    for (const [id, { residencyId }] of Object.entries(offers)) {
      // Takes out the signed offer along with its siblings: with a and b for one home and c for
      // another, signing a leaves c. Signing a once more then gets 404.
      if (residencyId === signed.residencyId) delete offers[id];
    }
    return send(exchange, 204);
  },
});
