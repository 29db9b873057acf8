import { send, type Exchange, type Handler } from '../http.ts';
import type { MoveInCharges } from '../seed/move-in-charges.ts';
import type { MoveIn } from '../seed/onboarding.ts';

type Home = { moveIn?: MoveIn; charges?: MoveInCharges };

/** What is due before a move. In homes that are lived in, nothing is. */
export const chargesPage = (charges: MoveInCharges | undefined) =>
  !charges || charges.isPaid
    ? '<p>Nothing is due this month.</p>'
    : `
  <p>Security deposit: $${charges.deposit}<br>First rent: $${charges.rent}</p>
  <button class="main" onclick="pay()">Pay all</button>
  <p class="quiet" id="heard" role="status"></p>
  <script>
    async function pay() {
      const answer = await fetch('/payments', { method: 'POST' }).catch(() => {});
      const back = new URLSearchParams(location.search).get('return_to');
      heard.textContent = answer?.ok ? 'Thank you' : 'That didn’t work. Please try again.';
      if (answer?.ok && back) location.href = back;
    }
  </script>`;

export const chargesHandler =
  (homeOf: (exchange: Exchange) => Home): Handler =>
  (exchange) => {
    const { charges } = homeOf(exchange);
    if (!charges) return send(exchange, 401);
    // Its task stays as it is: no rule says that a payment ticks it off.
    charges.isPaid = true;
    return send(exchange, 204);
  };
