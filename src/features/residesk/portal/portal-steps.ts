import type { PageFailure } from '@/shared/web-page/web-page';

export const ErrorScreenKind = { GENERIC: 'generic', NO_INTERNET: 'noInternet' } as const;
export type ErrorScreenKind = (typeof ErrorScreenKind)[keyof typeof ErrorScreenKind];

/** The way from a token to the portal's page, and back to the start when that is lost. */
export type PortalState = {
  step: 'signIn' | 'load' | 'open' | 'failed';
  /** Which token the next page gets: a new one, or the one at hand while it is good. */
  renewal: 'reactive' | 'proactive';
  token?: string;
  /** How often in a row the portal was lost before anybody could use it. */
  setbacks: number;
  openedAt?: number;
  /** Why the token before this one was no good. */
  refusal?: PageFailure;
  error?: ErrorScreenKind;
};

export type PortalEvent =
  | { type: 'signedIn'; token: string }
  | { type: 'opened'; at: number }
  /** The portal takes the token no longer. */
  | { type: 'refused'; at: number; refusal?: PageFailure }
  | { type: 'processGone'; at: number }
  | { type: 'failed'; error: ErrorScreenKind }
  | { type: 'startedAnew' };

export const portalStart: PortalState = { step: 'signIn', renewal: 'reactive', setbacks: 0 };

const MOST_SETBACKS = 3;
/** A page that is lost within this time was of no use. */
const USABLE_MS = 5_000;

export function portalStep(state: PortalState, event: PortalEvent): PortalState {
  // An error screen stays until the way starts anew, whatever the page behind it still says.
  if (state.step === 'failed' && event.type !== 'startedAnew') return state;
  switch (event.type) {
    case 'signedIn':
      return { ...state, step: 'load', token: event.token, openedAt: undefined };
    case 'opened':
      return state.step === 'load' ? { ...state, step: 'open', openedAt: event.at } : state;
    case 'refused':
    case 'processGone': {
      if (state.step === 'signIn') return state;
      const wasUsable = state.openedAt !== undefined && event.at - state.openedAt > USABLE_MS;
      const setbacks = wasUsable ? 1 : state.setbacks + 1;
      if (setbacks >= MOST_SETBACKS) return failed(state, ErrorScreenKind.GENERIC);
      return event.type === 'refused'
        ? { step: 'signIn', renewal: 'reactive', setbacks, refusal: event.refusal }
        : { step: 'signIn', renewal: 'proactive', setbacks };
    }
    case 'failed':
      return failed(state, event.error);
    case 'startedAnew':
      return portalStart;
  }
}

const failed = (state: PortalState, error: ErrorScreenKind): PortalState => ({
  ...state,
  step: 'failed',
  error,
});

type Verdict = {
  then: 'refused' | 'processGone' | ErrorScreenKind;
  report: 'logWarn' | 'logError' | 'error';
  message: string;
};

/** What a page that can't be shown leads to, and what monitoring hears of it. */
export function judgeFailure(
  { kind, status }: Pick<PageFailure, 'kind' | 'status'>,
  { isRedirect, isOffline }: { isRedirect: boolean; isOffline: boolean },
): Verdict {
  const { GENERIC, NO_INTERNET } = ErrorScreenKind;
  if (kind === 'processGone') {
    const message = 'WebView content process was terminated';
    return { then: 'processGone', report: 'logWarn', message };
  }
  if (kind !== 'status') {
    const isSlow = kind === 'timeOut' && !isOffline;
    return {
      then: isSlow ? GENERIC : NO_INTERNET,
      report: 'logWarn',
      message: 'Error with webview',
    };
  }
  if (isRedirect) {
    return status === 401
      ? {
          then: 'refused',
          report: 'logWarn',
          message: 'Auth: WebView received 401 from redirect URI, attempting token refresh',
        }
      : {
          then: GENERIC,
          report: 'error',
          message: 'Critical Server Issue: OAuth Redirect UI returning unexpected HTTP error code',
        };
  }
  return {
    then: GENERIC,
    report: 'logError',
    message:
      status === 401
        ? 'Server responding 401 despite successful oauth redirect and valid tokens'
        : 'Error status code received in webview',
  };
}
