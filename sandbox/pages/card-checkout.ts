import { send, type Routes } from '../http.ts';

/** What becomes of a card, by its last digits. Any other is verified at once. */
const moods = { '0002': 'refused', '0003': 'late', '0005': 'broken' };

/** The last digits of a card that is verified, and then can't be charged. */
export const emptyCard = '0009';

/** For whom the carrier draws its form, and which. */
export const customer = {
  custLoginId: 'hearthlane-residents',
  custName: 'Corvanta',
  paymentMethodsAllowed: ['CC'],
  widget: 'payment',
  useCheckOutFrames: true,
};

/**
 * The carrier's script: draws a small card form into the page that loads it, and tells that page's window
 * what becomes of the card. It knows what the page has left in its storage, and nothing else.
 */
const script = `(() => {
  const { custTheme: theme, ...session } = JSON.parse(sessionStorage.getItem('dozInsuranceData'));
  for (const [name, value] of Object.entries(${JSON.stringify(customer)})) {
    if (JSON.stringify(session[name]) !== JSON.stringify(value)) throw new Error('Who is this?');
  }
  const { ccName, ccNumber, ccExpiration, ccCVV } = theme.paymentFields.creditCard;
  const moods = ${JSON.stringify(moods)};

  const draw = (tag, properties, ...children) => {
    const element = Object.assign(document.createElement(tag), properties);
    element.append(...children);
    return element;
  };
  let fieldCount = 0;
  const field = (label, placeholder, autocomplete) => {
    const id = 'cc-' + (fieldCount += 1);
    const input = draw('input', { id, placeholder, autocomplete, inputMode: fieldCount > 1 ? 'numeric' : 'text' });
    const group = draw('div', { className: 'payment-group' },
      draw('label', { htmlFor: id, textContent: label }),
      draw('div', { className: 'input-container' }, input));
    return { input, group };
  };
  const name = field(ccName.label, ccName.placeholder, 'cc-name');
  const number = field(ccNumber.label, ccNumber.placeholder, 'cc-number');
  const month = field(ccExpiration.label, ccExpiration.placeholderMonth, 'cc-exp-month');
  const year = field('', ccExpiration.placeholderYear, 'cc-exp-year');
  // Month and year share one box, in which their hints read as one.
  month.input.after(year.input);
  const code = field(ccCVV.label, ccCVV.placeholder, 'cc-csc');
  year.input.setAttribute('aria-label', ccExpiration.placeholderYear);
  const fields = [name, number, month, year, code];
  const problem = draw('p', { role: 'alert' });

  const style = draw('style', { textContent: \`
    form { display: flex; flex-direction: column; justify-content: space-evenly; width: 100%; height: 100%;
      font-family: \${theme.fontFamily} }
    .row { display: flex; gap: 4% } .row > * { flex: 1; min-width: 0 }
    .row .input-container { display: flex }
    .row input:first-child:not(:last-child) { width: auto; field-sizing: content; min-width: 36px; padding-right: 0; border-right: 0; border-radius: 4px 0 0 4px }
    .row input + input { flex: 1; min-width: 0; padding-left: 4px; border-left: 0; border-radius: 0 4px 4px 0 }
    .row ::placeholder { font-size: 12px }
    label { display: block; position: relative; height: 2.5rem; padding-left: 13px; line-height: 1.25rem; pointer-events: none;
      overflow: hidden; white-space: nowrap; text-overflow: ellipsis }
    input { box-sizing: border-box; width: 100%; height: 100%; padding: 16px 12px 0; font-size: 16px;
      background: transparent; color: \${theme.inputTextColor}; box-shadow: \${theme.inputBoxShadow};
      border: 1px solid \${theme.inputBorderColor}; border-radius: \${theme.borderRadius}; outline: none }
    input::placeholder { color: \${theme.inputPlaceholderTextColor}; opacity: .7 }
    input:focus { border-color: \${theme.focusColor} } .invalid { border-color: \${theme.errorColor} }
    [role=alert] { margin: 4px 0; font-size: 12px; color: \${theme.errorColor} }\` });
  const form = draw('form', {}, style, name.group, number.group,
    draw('div', { className: 'row' }, month.group, code.group), problem);
  document.getElementById('ri-checkout-payment-widget').append(form);

  const tell = (type, data) => dispatchEvent(new MessageEvent(type, { data }));
  const brands = { 3: 'AMEX', 4: 'VISA', 5: 'MASTERCARD', 6: 'DISCOVER' };
  const seen = () => fields.map(({ input }) => input.value.replaceAll(' ', '')).join();
  let verified = '';
  const verify = () => {
    const card = seen();
    if (card === verified || fields.some(({ input }) => !input.value.trim())) return;
    verified = card;
    const digits = number.input.value.replace(/\\D/g, '');
    const last4Digits = digits.slice(-4);
    const mood = moods[last4Digits];
    number.input.className = problem.textContent = '';
    tell('tokenGenerating');
    setTimeout(() => {
      if (card !== seen()) return;
      if (mood === 'refused' || mood === 'broken') {
        number.input.className = 'invalid';
        problem.textContent = mood === 'refused' ? 'Please check the card.' : 'The form is out of order.';
        return tell(mood === 'refused' ? 'tokenFailed' : 'widgetError');
      }
      tell('token', {
        cardType: brands[digits[0]] ?? 'OTHER',
        cardHolderName: name.input.value,
        expiryMonth: Number(month.input.value),
        expiryYear: 2000 + Number(year.input.value.slice(-2)),
        last4Digits,
        token: 'card-token-' + Math.random().toString(36).slice(2),
      });
    }, mood === 'late' ? 5_000 : 150);
  };
  form.addEventListener('change', verify);
  form.addEventListener('input', () => code.input.value.length > 2 && document.activeElement !== name.input && verify());
  form.addEventListener('submit', (event) => event.preventDefault());
  tell('widgetInitialized');
})();`;

export const cardCheckoutRoutes: Routes = {
  'GET /checkout/client.js': (exchange) =>
    send(exchange, 200, script, { 'Content-Type': 'text/javascript; charset=utf-8' }),
};
