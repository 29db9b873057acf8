import { readJson, send, sendPage, type Routes } from '../http.ts';
import { offerLease } from '../seed/onboarding.ts';
import { isResidentName } from '../seed/resident-names.ts';
import type { Servers } from '../servers.ts';
import { page } from './page.ts';
import { changeWhen } from './signing.ts';

const style = `
  .also { width: 100%; margin-top: 12px; padding: 12px; border: 1px solid var(--line); border-radius: 999px;
    background: var(--card); color: inherit }`;

/** Where residents choose their benefits. The lease comes after that, if it comes. */
export const benefitsRoutes = ({ residents }: Servers): Routes => ({
  'GET /benefits': (exchange) => {
    // The page for a computer's browser doesn't lead back to the app.
    if (exchange.url.searchParams.get('isMobile') !== 'true') return send(exchange, 404);
    return sendPage(
      exchange,
      page(
        'Your benefits',
        `<p class="quiet">Air filters at your door, and your rent on your credit report.</p>
        <button class="main" onclick="finish(true, 'atOnce')">Confirm</button>
        <button class="also" onclick="finish(true, 'soon')">Confirm, the lease comes in a moment</button>
        <button class="also" onclick="finish(true, 'never')">Confirm, no lease comes</button>
        <button class="also" onclick="finish(false)">Decline</button>
        <p class="quiet" id="heard" role="status"></p>
        <script>
          async function finish(isConfirmed, lease) {
            const body = JSON.stringify({ isConfirmed, lease });
            const answer = await fetch(location.href, { method: 'POST', body }).catch(() => {});
            if (!answer?.ok) return void (heard.textContent = 'That didn’t work. Please try again.');
            const back = 'hearthlane://onboarding?isConfirmed=' + isConfirmed;
            // A browser has no app that this address opens: there, the window of the app hears of it.
            if (opener) opener.postMessage(back, '*');
            else location.href = back;
          }
        </script>`,
        style,
      ),
    );
  },

  'POST /benefits': (exchange) => {
    const { searchParams } = exchange.url;
    const [resident, residencyId = ''] = ['resident', 'residencyId'].map(
      (name) => searchParams.get(name) ?? undefined,
    );
    const moveIn = isResidentName(resident)
      ? residents.state(resident).moveIns[residencyId]
      : undefined;
    if (!moveIn) return send(exchange, 404);
    const { isConfirmed, lease } = readJson(exchange) ?? {};
    if (isConfirmed) {
      const task = Object.values(moveIn.tasks).find(
        ({ name }) => name === 'ResidentBenefitPackage',
      );
      if (task) Object.assign(task, { status: 'Complete', actionRequired: false });
      if (Object.keys(moveIn.leaseDocuments).length === 0) {
        changeWhen(lease, () => offerLease(moveIn, residencyId.replace('residency-', '')));
      }
    }
    return send(exchange, 204);
  },
});
