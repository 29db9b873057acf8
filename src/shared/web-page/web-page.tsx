import { useEffect, useEffectEvent, useState } from 'react';
import type { ReactNode } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { afterTimeAwake } from '@/shared/platform/time-awake';
import { HearthlaneBaseError } from '@/shared/errors/errors';
import { useThrowToErrorBoundary } from '@/shared/errors/use-throw-to-error-boundary';
import { Datadog } from '@/shared/monitoring/datadog';
import { LoadingSpinner } from '@/shared/page/loading-spinner';
import { openByPhone } from '@/shared/platform/outgoing-links';
import { withoutQueries } from '@/shared/platform/without-queries';
import {
  decideNavigation,
  inlineAddress,
  originOf,
  type Navigation,
  type NavigationRule,
} from './page-rules';
import { PageView, type LoadedPage } from './page-view';

/*
 * How to show somebody else's page:
 *
 *   <WebPage title={t('title')} address={address} onMessage={({ data }) => act(JSON.parse(data))} />
 *
 * or one of the app's own around a partner's script (`pageAroundScript`), into which values go by
 * `scriptValue` alone:
 *
 *   <WebPage title={t('title')} html={html} script={`start(${scriptValue(token)});`} onMessage={…} />
 *
 * A page speaks by `window.ReactNativeWebView.postMessage(text)`. It stays as it is through every render:
 * only another `address` or `key` loads it anew, then with the other properties of that moment. Without
 * `onFail`, a page that can't be shown ends in the error page, whose "Refresh" mounts the screen again. All of
 * this holds on a phone and in a browser, where the stand-in servers' pages and `html` behave as in a web
 * view.
 */

export type WebPageProps = PageSource & {
  /** Names the page to a screen reader. */
  title: string;
  /** Runs once in each document of the page's own origin, when it has loaded. */
  script?: string;
  /** On a phone; a browser keeps its own. */
  userAgent?: string;
  onMessage?: (message: PageMessage) => void;
  /** Whose messages count, by origin. Left out, only those from the origin of `address` or `html`. */
  trusts?: (origin: string) => boolean;
  /** Where the page may lead. Unsaid, web pages load here and all else is the phone's to open. */
  decide?: NavigationRule;
  onChange?: (state: PageState) => void;
  /**
   * The page couldn't be shown, and the screen can show something else in its place. It stays only when a
   * later page came with an error status: a server may send a form back that way, with its mistakes.
   */
  onFail?: (failure: PageFailure) => void;
  /** Milliseconds without any progress of the first load: over a slow network, a large page takes minutes. */
  timeout?: number;
  /** False for a page that is as high as its content and stands in a screen that scrolls. */
  scrolls?: boolean;
  /** Covers the page until it is there; null where the screen has a sign of its own. */
  loadingSign?: ReactNode;
  /** Left out, the page fills its place. */
  style?: StyleProp<ViewStyle>;
  testID?: string;
};

type PageSource =
  | { address: string; headers?: Record<string, string>; html?: undefined }
  | { html: string; address?: undefined; headers?: undefined };

export type PageMessage = {
  data: string;
  /** Scheme, host and port of the page that sent it. */
  origin: string;
  /** Comes to that page, and no other, as a message event with the payload's JSON text. */
  answer: (payload: unknown) => void;
};

export type PageState = {
  address: string;
  /** From 0, when a page begins to load, to 1. */
  progress: number;
};

export type PageFailure = {
  kind: 'noNetwork' | 'timeOut' | 'status' | 'processGone';
  /** Without its query, which may hold a token. */
  address: string;
  status?: number;
  description?: string;
  /** It shows all the same: this was after the first load. */
  stays?: true;
};

/** Why a page couldn't be shown, for the error page. */
export class WebPageError extends HearthlaneBaseError {
  override name = 'WebPageError';
}

/** By now a page can be read; what it still waits for is a slow picture or a counter. */
const READABLE = 0.6;

type Phase = 'loading' | 'there' | 'failed';
type Load = { number: number; page: LoadedPage; phase: Phase };

/** Somebody else's page inside the app. */
export function WebPage({
  title,
  address = inlineAddress,
  headers,
  html,
  script,
  userAgent,
  onMessage,
  trusts = (origin) => origin === originOf(address),
  decide,
  onChange,
  onFail,
  timeout = 30_000,
  scrolls = true,
  loadingSign = <LoadingSpinner style={StyleSheet.absoluteFill} />,
  style = styles.fill,
  testID,
}: WebPageProps) {
  const { throwToErrorBoundary } = useThrowToErrorBoundary();
  const page = { address, headers, html, script };
  const [load, setLoad] = useState<Load>({ number: 0, page, phase: 'loading' });
  const [progress, setProgress] = useState(0);
  if (load.page.address !== address) {
    setLoad({ number: load.number + 1, page, phase: 'loading' });
  }

  // When a page was loaded anew, what the one before still reports changes nothing.
  const turn = (phase: Phase) =>
    setLoad((now) => (now.number === load.number ? { ...now, phase } : now));

  const admits = (navigation: Navigation) => {
    const decision = decideNavigation(navigation, address, decide);
    if (decision === 'openOutside') void openOutside(navigation.address);
    return decision === 'load';
  };

  const follow = (state: PageState) => {
    if (load.phase === 'loading') {
      setProgress(state.progress);
      if (state.progress > READABLE) turn('there');
    }
    onChange?.(state);
  };

  const fail = (failure: PageFailure) => {
    if (load.phase === 'failed') return;
    const isLost = load.phase === 'loading' || failure.kind !== 'status';
    if (isLost) turn('failed');
    const reported = {
      ...failure,
      address: withoutQueries(failure.address),
      ...(!isLost && { stays: true as const }),
    };
    if (onFail) onFail(reported);
    else if (isLost) throwToErrorBoundary(errorOf(reported));
  };

  const giveUp = useEffectEvent(() => fail({ kind: 'timeOut', address }));
  useEffect(() => {
    if (load.phase !== 'loading') return;
    return afterTimeAwake(timeout, () => giveUp());
  }, [load.number, load.phase, progress, timeout]);

  return (
    <View style={[styles.frame, style]} testID={testID}>
      {load.phase !== 'failed' && (
        <PageView
          key={load.number}
          page={load.page}
          title={title}
          userAgent={userAgent}
          scrolls={scrolls}
          trusts={trusts}
          admits={admits}
          onMessage={(message) => onMessage?.(message)}
          onChange={follow}
          onFail={fail}
        />
      )}
      {load.phase === 'loading' && loadingSign}
    </View>
  );
}

const openOutside = (address: string) =>
  openByPhone(address).catch((error: unknown) =>
    // No app on this phone opens it.
    Datadog.logWarn('Page led to an address that nothing opens', {
      error,
    }),
  );

const errorOf = ({ kind, address, status }: PageFailure) =>
  new WebPageError(
    // The prefix marks what says nothing about the app.
    `${kind === 'noNetwork' || kind === 'timeOut' ? '[Network] ' : ''}${address}: ${status ?? kind}`,
  );

const styles = StyleSheet.create({
  frame: { overflow: 'hidden' },
  fill: { flex: 1 },
});
