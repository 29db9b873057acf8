import { send, type Exchange, type Routes } from '../http.ts';

/**
 * Draws a small page where one signs in to an insurer's account, and tells its partner what is done there.
 * "wrong" is refused for a password; every code is the right one.
 */
const signIn = `function signIn(place, tell, colors = {}) {
  const { light_background = '#fff', dark_text = '#131517', primary_light = '#0a5c4a',
    light_text = '#fff', error_light = '#b3261e' } = colors;
  place.innerHTML = \`<style>
    form { box-sizing: border-box; min-height: 100%; padding: 24px 20px; display: grid; gap: 16px;
      align-content: start; font: 16px/1.5 system-ui, sans-serif; background: \${light_background};
      color: \${dark_text} }
    h1 { margin: 0; font-size: 22px } p { margin: 0; color: \${error_light} } label { display: grid; gap: 4px }
    [hidden] { display: none }
    input { font: inherit; padding: 12px; border: 1px solid; border-radius: 8px; color: inherit;
      background: none }
    button { font: inherit; padding: 12px; border: 1px solid \${primary_light}; border-radius: 8px;
      background: none; color: inherit }
    button:not([type]) { background: \${primary_light}; color: \${light_text} }
  </style>
  <form>
    <h1>Sign in at Cascade Mutual</h1>
    <label>Password <input type="password" name="password" required></label>
    <label hidden>Code from the text message <input name="code" inputmode="numeric"></label>
    <p role="status"></p>
    <button>Continue</button>
    <button type="button" name="documents">Send documents instead</button>
    <button type="button" name="error">Report an error</button>
  </form>\`;
  const form = place.querySelector('form');
  const { password, code, documents, error } = form.elements;
  const status = form.querySelector('p');
  form.onsubmit = (event) => {
    event.preventDefault();
    if (!code.parentElement.hidden) return tell('connected');
    tell('password');
    status.textContent = password.value === 'wrong' ? 'That password is wrong.' : '';
    if (password.value === 'wrong') return tell('refused');
    password.parentElement.hidden = true;
    code.parentElement.hidden = false;
  };
  documents.onclick = () => tell('documents');
  error.onclick = () => ReactNativeWebView.postMessage(
    JSON.stringify({ eventType: 'error', error: 'Cascade Mutual is closed for today.' }),
  );
}`;

const canopyConnect = `window.CanopyConnect = {
  create({ mount, publicAlias, pullMetaData: metadata, onUserAction, onAuthenticationSuccess }) {
    if (!publicAlias) throw new Error('Whose page is this?');
    let pulls = 0;
    const act = (action, more) => onUserAction({ action, ...more });
    const actions = {
      password: () => act('CREDS_SUBMITTED', { data: { insurer: 'Cascade Mutual' } }),
      refused: () => act('CREDS_REFUSED'),
      connected: () => {
        act('MFA_SUBMITTED');
        onAuthenticationSuccess({ pull: { pull_id: 'pull-' + (pulls += 1), metadata } });
      },
      documents: () => act('DOCUMENTS_SUBMITTED', { pull: { pull_id: 'pull-' + (pulls += 1) } }),
    };
    signIn(mount, (what) => actions[what]());
  },
};`;

const measureOne = `customElements.define('m1-link', class extends HTMLElement {
  static observedAttributes = ['config'];
  attributeChangedCallback(name, before, config) {
    const { access_key: key, host_name: host, datarequest_id: id, branding } = JSON.parse(config);
    if (!key || !host || !id) throw new Error('Who is this?');
    const events = {
      password: 'loginAttempted',
      refused: 'invalidCredentials',
      connected: 'datasourceConnected',
      documents: 'itemsCreated',
    };
    const detail = { datarequest_id: id };
    signIn(this, (what) => this.dispatchEvent(new CustomEvent(events[what], { detail })), branding.styles);
  }
});`;

/** With "?after=3000" it is there after three seconds, with "?after=never" it never is. */
const script = (widget: string) => (exchange: Exchange) => {
  const after = exchange.url.searchParams.get('after');
  const start = after === 'never' ? '' : `setTimeout(() => { ${widget} }, ${Number(after)});`;
  return send(exchange, 200, `${signIn}\n${start}`, { 'Content-Type': 'text/javascript' });
};

/** The scripts of the partners through which residents sign in at their insurers. */
export const insurerSignInRoutes: Routes = {
  'GET /insurer-sign-in/canopy-connect.js': script(canopyConnect),
  'GET /insurer-sign-in/measure-one.js': script(measureOne),
};
