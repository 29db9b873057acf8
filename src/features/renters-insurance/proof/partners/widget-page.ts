import { pageAroundScript, SCRIPT_MISSING } from '@/shared/web-page/page-around-script';
import {
  inlineAddress,
  originOf,
  scriptValue,
  type NavigationRule,
} from '@/shared/web-page/page-rules';

export const writePage = (element: string) =>
  pageAroundScript({
    styles:
      'html, body, body > div { width: 100%; height: 100%; margin: 0; padding: 0; border: 0 }',
    body: element,
  });

/** Links open outside: in place of the page, they would end a sign-in that is half done. */
export const keepPage: NavigationRule = ({ address, isTopFrame }) => {
  const isPage = ['about:blank', inlineAddress, `${inlineAddress}/`].includes(address);
  if (!isTopFrame || isPage) return undefined;
  return originOf(address) === inlineAddress ? 'refuse' : 'openOutside';
};

type Widget = { clientScriptUrl: string; isReady: string; start: string };

/** Loads the partner's script into the page, and starts the widget once it is there. */
export const writeScript = ({ clientScriptUrl, isReady, start }: Widget) => `(() => {
  const post = (message) => window.ReactNativeWebView.postMessage(JSON.stringify(message));
  const attempt = (step) => {
    try {
      step();
    } catch (error) {
      console.error('Widget initialization error:', error);
      post({ eventType: 'error', error: error?.message ?? error });
    }
  };
  const start = () => {
    ${start}
    post({ eventType: 'load' });
  };
  attempt(() => {
    const script = document.createElement('script');
    script.src = ${scriptValue(clientScriptUrl)};
    script.async = true;
    script.onerror = () => post({ eventType: ${scriptValue(SCRIPT_MISSING)} });
    document.body.append(script);
    const look = setInterval(() => {
      if (!(${isReady})) return;
      clearInterval(look);
      attempt(start);
    }, 100);
    setTimeout(() => clearInterval(look), 10_000);
  });
})();`;
