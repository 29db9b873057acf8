import { useScrollArea } from 'design-system';
import { useEffect, useRef } from 'react';
import { useTranslation } from 'react-i18next';
import { BackHandler, StyleSheet, TextInput, type ViewInstance } from 'react-native';
import { KeyboardAvoidingView, KeyboardEvents } from 'react-native-keyboard-controller';
import { WebView } from 'react-native-webview';
import type { WebViewNativeEvent } from 'react-native-webview/lib/WebViewTypes';
import { useFocusEffect } from '@/shared/navigation/use-focus-effect';
import { isOffline } from '@/shared/platform/connection';
import { messageScript, onlyAt, originOf, type Navigation } from './page-rules';
import type { PageFailure, PageMessage, PageState } from './web-page';

export type LoadedPage = {
  address: string;
  headers?: Record<string, string>;
  html?: string;
  script?: string;
};

export type PageViewProps = {
  page: LoadedPage;
  /** Names the frame in a browser. On a phone the page has a name of its own. */
  title: string;
  userAgent?: string;
  scrolls: boolean;
  /** Whether messages from there are the page's own. */
  trusts: (origin: string) => boolean;
  /** Whether the page may go there. */
  admits: (navigation: Navigation) => boolean;
  onMessage: (message: PageMessage) => void;
  onChange: (state: PageState) => void;
  onFail: (failure: PageFailure) => void;
};

const TIMED_OUT = -8;
/** Going back, the view has come to a form's answer, which only sending the form again could bring. */
const FORM_ANSWER_GONE = 'net::ERR_CACHE_MISS';

/**
 * When a page leads somewhere, the phone asks the app, but doesn't say which frame of the page it was. So the
 * page tells the app by itself, which no frame of another origin can do in its name. Addresses for other apps
 * then come by this way alone, unless a server has redirected to one.
 */
const LEADS_TO = 'hearthlane-leads-to:';
const webPage = /^(https?|about|blob|data|file):/i;
const linkScript = `if (window.navigation && !window.hearthlaneLinks) {
window.hearthlaneLinks = true;
navigation.addEventListener('navigate', (event) => {
const { url, sameDocument } = event.destination;
const isWebPage = ${webPage}.test(url);
if (sameDocument || !(isWebPage || event.cancelable)) return;
if (!isWebPage) event.preventDefault();
ReactNativeWebView.postMessage('${LEADS_TO}' + url);
});
}
`;

/** After this time, a redirect is no longer taken for an answer to what the page has asked for. */
const LONGEST_WAY_MS = 30_000;

/**
 * While a page loads another one, that one's server may redirect: this is its origin, and until when that
 * counts.
 */
type Way = { server?: string; until: number };
const noWay: Way = { until: 0 };

let messageCount = 0;

/**
 * Shows one load of a page. Each further load needs a view of its own, as a web view ignores the address that
 * it shows.
 */
export function PageView({
  page,
  userAgent,
  scrolls,
  trusts,
  admits,
  onMessage,
  onChange,
  onFail,
}: PageViewProps) {
  const { address, headers, html, script } = page;
  const { t } = useTranslation('common');
  const view = useRef<WebView<object>>(null);
  const canGoBack = useRef(false);
  const origin = originOf(address);
  const shown = useRef<string>(undefined);
  const way = useRef<Way>({ server: origin, until: Infinity });
  const inject = (text: string) => view.current?.injectJavaScript(`${text}\ntrue;`);

  useFocusEffect(() => {
    const listener = BackHandler.addEventListener('hardwareBackPress', () => {
      // Without a network the page before wouldn't come, and this one would be lost.
      if (canGoBack.current && !isOffline()) view.current?.goBack();
      return canGoBack.current;
    });
    return () => listener.remove();
  }, []);

  const frame = useRef<ViewInstance>(null);
  const { show } = useScrollArea();
  useEffect(() => {
    if (scrolls) return;
    const listener = KeyboardEvents.addListener('keyboardDidShow', () => {
      // The screen around such a page brings up its own fields, but knows none of the page's.
      if (frame.current && !TextInput.State.currentlyFocusedInput()) show(frame.current);
    });
    return () => listener.remove();
  }, [scrolls, show]);

  const change = (event: WebViewNativeEvent, progress: number) => {
    canGoBack.current = event.canGoBack;
    onChange({ address: event.url ?? address, progress });
  };

  const arrive = (at: string) => {
    shown.current = originOf(at);
    way.current = noWay;
  };

  const ask = (asked: string, isTopFrame: boolean) => {
    const { server, until } = way.current;
    const redirectedBy = Date.now() < until ? server : undefined;
    way.current = redirectedBy && webPage.test(asked) ? { server: originOf(asked), until } : noWay;
    return admits({ address: asked, isTopFrame, ...(redirectedBy && { redirectedBy }) });
  };

  const hear = (data: string, sender: string) => {
    if (data.startsWith(LEADS_TO)) {
      const leadsTo = data.slice(LEADS_TO.length);
      if (!webPage.test(leadsTo)) {
        admits({ address: leadsTo, isTopFrame: true, origin: sender });
      } else if (sender === shown.current) {
        // The phone asks about this address itself. Only the page that shows can announce it, not a frame
        // inside it.
        way.current = { server: originOf(leadsTo), until: Date.now() + LONGEST_WAY_MS };
      }
      return;
    }
    if (!trusts(sender)) return;
    // A mark is left in the page that has asked. When another page has taken its place, there is no mark, and
    // the answer doesn't reach it.
    const mark = `hearthlaneMessage${(messageCount += 1)}`;
    inject(onlyAt(sender, `window.${mark} = true;`));
    onMessage({
      data,
      origin: sender,
      answer: (payload) => inject(onlyAt(sender, `if (window.${mark}) ${messageScript(payload)}`)),
    });
  };

  return (
    <KeyboardAvoidingView
      ref={frame as never} // The library's type is that of an older React Native.
      behavior="padding"
      automaticOffset
      enabled={scrolls}
      style={styles.fill}
    >
      <WebView
        ref={view}
        source={
          html === undefined
            ? { uri: address, ...(headers && { headers }) }
            : { html, baseUrl: address }
        }
        userAgent={userAgent}
        style={styles.page}
        // A page may finish loading several times, and this runs each time: so it remembers that it has run.
        injectedJavaScript={
          linkScript +
          (script
            ? onlyAt(
                origin,
                `if (!window.hearthlaneRan) {\nwindow.hearthlaneRan = true;\n${script}\n}`,
              )
            : '')
        }
        // Also here, as the one above may come late. This one sometimes runs in the page before.
        injectedJavaScriptBeforeContentLoaded={linkScript}
        // An old web view can't tell who speaks: it gives the page's whole address for every frame.
        onMessage={({ nativeEvent: { data, url } }) => hear(data, originOf(url) === url ? url : '')}
        // The view would hand every other scheme to the phone before anybody is asked.
        originWhitelist={['*']}
        onShouldStartLoadWithRequest={({ url, isTopFrame = true }) => ask(url, isTopFrame)}
        downloadingMessage={t('loading')}
        // What a page opens in a window of its own comes here instead, and is asked about.
        setSupportMultipleWindows={false}
        javaScriptCanOpenWindowsAutomatically
        onLoadStart={({ nativeEvent }) => {
          arrive(nativeEvent.url);
          change(nativeEvent, nativeEvent.loading ? 0 : 1);
        }}
        onLoadProgress={({ nativeEvent }) => change(nativeEvent, nativeEvent.progress)}
        onLoad={({ nativeEvent }) => change(nativeEvent, 1)}
        onError={(event) => {
          const { code, url, description } = event.nativeEvent;
          if (description === FORM_ANSWER_GONE && canGoBack.current) {
            // Or the library would cover the view with an error of its own.
            event.preventDefault();
            view.current?.goBack();
          } else {
            const kind = code === TIMED_OUT ? 'timeOut' : 'noNetwork';
            onFail({ kind, address: url, description });
          }
        }}
        onHttpError={({ nativeEvent: { statusCode, url, description } }) =>
          onFail({ kind: 'status', status: statusCode, address: url, description })
        }
        onRenderProcessGone={() => onFail({ kind: 'processGone', address })}
        // Within a page that scrolls, a finger on this one moves this one.
        nestedScrollEnabled={scrolls}
        overScrollMode={scrolls ? 'always' : 'never'}
        {...(address.startsWith('file:') && {
          allowFileAccess: true,
          allowingReadAccessToURL: address,
        })}
      />
    </KeyboardAvoidingView>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  // For a page that names no colours: it takes them for a browser's, in the dark theme too.
  page: { flex: 1, backgroundColor: 'white' },
});
