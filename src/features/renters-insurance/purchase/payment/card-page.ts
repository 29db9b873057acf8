import { Constants } from '@/shared/configuration/constants';
import { pageAroundScript } from '@/shared/web-page/page-around-script';
import {
  inlineAddress,
  originOf,
  scriptValue,
  type NavigationRule,
} from '@/shared/web-page/page-rules';

const CONTAINER = 'ri-checkout-payment-widget';

/** What the carrier's script says, by events on the window of the page. */
const events = [
  'token',
  'tokenGenerating',
  'widgetInitialized',
  'tokenFailed',
  'widgetError',
] as const;
export type CardPageEvent = (typeof events)[number];

/** An empty page, in which the carrier's script draws its form. */
export const cardPage = ({ styles, background }: { styles: string; background: string }) =>
  pageAroundScript({
    title: 'Checkout Form',
    styles: `${styles}
html, body { margin: 0; padding: 0; width: 100%; height: 100%; overflow-x: hidden; background: ${background} }
body { display: flex; align-items: center; justify-content: center }
#${CONTAINER} { width: 100%; max-width: 480px; height: 100%; margin: 0; padding: 0 }
@media (min-width: 768px) { #${CONTAINER} { max-width: 700px } }
@media (min-width: 1024px) { #${CONTAINER} { max-width: 900px } }`,
    body: `<div id="${CONTAINER}"></div>`,
  });

type CardScript = { checkoutClientScriptUrl: string; sessionStorageObject: object };

/** Loads the carrier's script into the page, and hands on what that says. */
export const cardScript = ({ checkoutClientScriptUrl, sessionStorageObject }: CardScript) =>
  `(() => {
  const tell = (text) => window.ReactNativeWebView.postMessage(text);
  const fail = (reason) => tell('Error: ' + reason);
  try {
    sessionStorage.setItem('dozInsuranceData', ${scriptValue(JSON.stringify(sessionStorageObject))});
    const relay = ({ type, data }) =>
      tell(JSON.stringify(type === 'token' ? { eventType: type, paymentDetails: data } : { eventType: type }));
    const events = ${scriptValue(events)};
    // Added before the script loads, because it may send events at once.
    for (const name of events) window.addEventListener(name, relay, true);
    window.addEventListener('beforeunload', () => {
      for (const name of events) window.removeEventListener(name, relay, true);
    });
    const script = document.createElement('script');
    script.src = ${scriptValue(checkoutClientScriptUrl)};
    script.async = true;
    script.onerror = () => fail('the checkout script has not loaded');
    document.body.append(script);
  } catch (error) {
    fail(error.message);
  }
})();`;

/** The page can't navigate away. Only frames in it may load the card processor's fields. */
export const admitToCardPage =
  (checkoutClientScriptUrl: string): NavigationRule =>
  ({ address, isTopFrame }) => {
    if (address === 'about:blank') return 'load';
    const origin = originOf(address);
    if (!origin) return 'refuse';
    const isOwn = [inlineAddress, checkoutClientScriptUrl].map(originOf).includes(origin);
    const isProcessor =
      origin.startsWith('https://') && origin.endsWith(`.${Constants.CARD_PROCESSOR_DOMAIN}`);
    return isOwn || (isProcessor && !isTopFrame) ? 'load' : 'refuse';
  };
