/*
 * Shows a page for signing a lease or another document and carries out what its buttons say. A
 * button posts the page's path, an outcome and a time to signatureHandler, which hands the change
 * to changeWhen. The answer doesn't wait for a delayed change, so the page can lead back to the
 * app while the state is still the old one.
 */
import { readJson, send, type Exchange, type Handler } from '../http.ts';
import type { MoveIn } from '../seed/onboarding.ts';

/** How long after the press the state changes. The page leads back to the app at once. */
const times = { atOnce: 0, soon: 3_000, never: Infinity };

/** Runs a change at the time that the page's button names. */
export function changeWhen(when: unknown, change: () => void) {
  // A time that isn't known counts as at once.
  const wait = times[when as keyof typeof times] ?? 0;
  // Infinity must not reach setTimeout, which turns a delay that is too large into 1 ms and would
  // run the change almost at once.
  if (wait === 0) change();
  else if (wait < Infinity) setTimeout(change, wait);
}

const isLease = (path: string) => path.startsWith('/lease_documents/');

/** A lease or another document. Every button ends the visit as on a real portal: by the app's own link. */
export const signingPage = ({ url }: Exchange) => `
  <p>Signed with your name, by you and your property manager.</p>
  <button class="main" onclick="finish('Signed', 'atOnce')">Sign</button>
  <p></p>
  <button class="also" onclick="finish('Signed', 'soon')">Sign, saved in a moment</button>
  <button class="also" onclick="finish('Signed', 'never')">Sign, never saved</button>
  <button class="also" onclick="finish('Canceled', 'atOnce')">It was canceled</button>
  <p class="quiet" id="heard" role="status"></p>
  <script>
    async function finish(outcome, when) {
      const body = JSON.stringify({ path: location.pathname, outcome, when });
      const answer = await fetch('/signatures', { method: 'POST', body }).catch(() => {});
      const back = new URLSearchParams(location.search).get('return_to');
      heard.textContent = answer?.ok ? outcome : 'That didn’t work. Please try again.';
      if (answer?.ok && back) location.href = back + '?${isLease(url.pathname) ? 'lease' : 'document'}' + outcome + '=true';
    }
  </script>`;

/** Carries out what a button of the signing page says. */
export const signatureHandler =
  (moveInOf: (exchange: Exchange) => MoveIn | undefined): Handler =>
  (exchange) => {
    const { path, outcome, when } = readJson(exchange) ?? {};
    const moveIn = moveInOf(exchange);
    if (!moveIn || typeof path !== 'string') return send(exchange, 401);
    const finish = isLease(path) ? finishLease : finishDocument;
    // The last part of the path is the id, so /lease_documents/7 gives '7'. An outcome other than
    // Signed counts as canceled. An id that isn't found changes nothing, yet the answer is still
    // 204.
    changeWhen(when, () => finish(moveIn, path.split('/').at(-1) ?? '', outcome === 'Signed'));
    return send(exchange, 204);
  };

function finishLease({ tasks, leaseDocuments }: MoveIn, id: string, isSigned: boolean) {
  const task = Object.values(tasks).find(({ name }) => name === 'LeaseAgreement');
  const lease = leaseDocuments[id];
  if (!task || !lease) return;
  if (isSigned) {
    // The resident's task is complete although the lease still waits for the owner.
    Object.assign(lease, { status: 'WaitingForOwnerSigners', signedByCurrentUser: true });
    Object.assign(task, { status: 'Complete', actionRequired: false });
  } else {
    // A canceled lease takes its task with it, whereas the task for other documents stays.
    delete leaseDocuments[id];
    delete tasks[task.id];
  }
}

function finishDocument({ tasks, documents }: MoveIn, id: string, isSigned: boolean) {
  const document = documents[id];
  if (!document) return;
  if (isSigned) document.status = 'Finalized';
  else delete documents[id];
  // Looked at after the change, so a canceled document no longer counts: with one finalized and
  // the other canceled, the task is complete. It is also complete when none is left, as every is
  // true for an empty list.
  const isDone = Object.values(documents).every(({ status }) => status === 'Finalized');
  const task = Object.values(tasks).find(({ name }) => name === 'Documents');
  if (isDone && task) Object.assign(task, { status: 'Complete', actionRequired: false });
}
