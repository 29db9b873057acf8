import { pageAroundScript, SCRIPT_MISSING } from '@/shared/web-page/page-around-script';
import { scriptValue } from '@/shared/web-page/page-rules';

/** What the partner's flow tells the app. */
export const ObligoEvents = {
  COMPLETE: 'onComplete',
  CLOSE: 'onClose',
  ERROR: 'onError',
  OPT_OUT: 'onOptOut',
  PROGRESS: 'onProgress',
  WIDGET_LOADED: 'onRenterFlowLoadedSuccessfully',
} as const;

/** The page on which the partner's script draws its flow. */
export const widgetPage = pageAroundScript({ title: 'Obligo Widget' });

export type ObligoSession = { sdkUrl: string; clientId: string; obligoSessionToken: string };

/** Loads the partner's script, starts the flow, and passes on what it says. */
export const widgetLoader = ({ sdkUrl, clientId, obligoSessionToken }: ObligoSession) => `(() => {
  const tell = (eventType, more) =>
    window.ReactNativeWebView.postMessage(JSON.stringify({ eventType, ...more }));
  const at = (step) => ({ step: step || 'unknown' });
  const wordsOf = (error) => (error && error.message) || JSON.stringify(error);

  const start = () => {
    tell('log', { message: 'SDK script loaded' });
    try {
      Obligo.init({ clientId: ${scriptValue(clientId)} });
      Obligo.movein.open(${scriptValue(obligoSessionToken)}, {
        standAlone: true,
        onRenterFlowLoadedSuccessfully: () => tell('onRenterFlowLoadedSuccessfully'),
        onProgress: (prevStep, currStep) => tell('onProgress', { prevStep, currStep }),
        onComplete: () => tell('onComplete'),
        onClose: (step) => tell('onClose', at(step)),
        onOptOut: (step) => tell('onOptOut', at(step)),
        onError: (error, step) =>
          tell('onError', { error: wordsOf(error) || 'Unknown error in onError callback', ...at(step) }),
      });
    } catch (error) {
      tell('init-error', { error: wordsOf(error) });
    }
  };

  tell('log', { message: 'Injecting script...' });
  try {
    const script = document.createElement('script');
    script.async = true;
    script.src = ${scriptValue(sdkUrl)};
    script.onload = start;
    script.onerror = () => tell(${scriptValue(SCRIPT_MISSING)});
    document.body.append(script);
  } catch (error) {
    tell('obligo-widget-render-error', { error: wordsOf(error) });
  }
})();`;

export type WidgetMessage = { eventType?: unknown; step?: unknown };

/** Undefined for what isn't a message of the loader's. */
export function readWidgetMessage(text: string): WidgetMessage | undefined {
  try {
    const message: unknown = JSON.parse(text);
    return typeof message === 'object' && message !== null && !Array.isArray(message)
      ? message
      : undefined;
  } catch {
    return undefined;
  }
}
