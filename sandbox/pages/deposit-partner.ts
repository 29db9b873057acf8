import { send, type Handler, type Routes } from '../http.ts';

const script =
  (text: string): Handler =>
  (exchange) =>
    send(exchange, 200, text, { 'Content-Type': 'text/javascript' });

/** A sign-up in two steps, which lies in the page that loads it. Each of its buttons calls back once. */
const signUp = `
window.Obligo = {
  init({ clientId }) { this.clientId = clientId },
  movein: {
    open(token, callbacks) {
      if (!token.startsWith(Obligo.clientId + ':')) throw new Error('This session is of another client.');
      let step = 'offer';
      const flow = document.createElement('main');
      const button = (label, act) => {
        const element = document.createElement('button');
        element.textContent = label;
        element.onclick = act;
        flow.append(element);
      };
      flow.innerHTML = \`<style>main { display: grid; gap: 12px; padding: 24px 20px; font: 16px/1.5 system-ui, sans-serif;
        color: #131517 } h1, p { margin: 0 } button { padding: 14px; border: 0; border-radius: 999px; font: inherit;
        background: #e3f4ec; color: #0b4a34 }</style><h1>Move in deposit-free</h1><p id="said">$12 a month in place of $1,500.</p>\`;
      button('Go on', () => {
        callbacks.onProgress(step, 'sign');
        step = 'sign';
        said.textContent = 'Sign here.';
      });
      button('Sign up', () => callbacks.onComplete());
      button('Leave', () => callbacks.onClose(step));
      button('Leave without a word', () => callbacks.onClose());
      button('No, thank you', () => {
        callbacks.onOptOut(step);
        callbacks.onClose(step);
      });
      button('Stumble', () => callbacks.onError(new Error('The partner has stumbled.'), step));
      document.body.append(flow);
      callbacks.onRenterFlowLoadedSuccessfully();
    },
  },
};`;

/** The script of the partner who stands in for deposits. Tests have it missing or late by a prepared answer. */
export const depositPartnerRoutes: Routes = {
  'GET /obligo/sdk.js': script(signUp),
};
