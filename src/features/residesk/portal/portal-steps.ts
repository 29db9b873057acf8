import type { PageFailure } from '@/shared/web-page/web-page';

export const ErrorScreenKind = { GENERIC: 'generic', NO_INTERNET: 'noInternet' } as const;
export type ErrorScreenKind = (typeof ErrorScreenKind)[keyof typeof ErrorScreenKind];

/** Where the page is that the resident had before an error screen covered it. */
export type PageLeft = 'beneath' | 'one step back';

/** The way from a token to the portal's page, and back to the start when that is lost. */
export type PortalState = {
  /**
   * `interrupted`: an error screen covers a portal that was in use, and leads back to it.
   * `returning`: the portal has to answer before it does.
   */
  step: 'signIn' | 'load' | 'open' | 'interrupted' | 'returning' | 'failed';
  /** Which token the next page gets: a new one, or the one at hand while it is good. */
  renewal: 'reactive' | 'proactive';
  token?: string;
  /** How often in a row the portal was lost before anybody could use it. */
  setbacks: number;
  openedAt?: number;
  /** Why the token before this one was no good. */
  refusal?: PageFailure;
  error?: ErrorScreenKind;
  pageLeft?: PageLeft;
  /** How often a page that stays has said that its session is over, since it was last renewed. */
  complaints: number;
};

export type PortalEvent =
  | { type: 'signedIn'; token: string }
  | { type: 'opened'; at: number }
  /** The portal takes the resident no longer. A page in use stays, with what is typed there. */
  | { type: 'refused'; at: number; refusal?: PageFailure; isInUse?: boolean }
  | { type: 'renewed' }
  | { type: 'processGone'; at: number }
  | { type: 'failed'; error: ErrorScreenKind; pageLeft?: PageLeft }
  /** From the error screen to the page that was left. */
  | { type: 'goesBack' }
  | { type: 'wentBack' }
  | { type: 'startedAnew' };

export const portalStart: PortalState = {
  step: 'signIn',
  renewal: 'reactive',
  setbacks: 0,
  complaints: 0,
};

const uncovered = { error: undefined, pageLeft: undefined };

const MOST_SETBACKS = 3;
/** When the page is lost sooner than this, nobody could use it, and the loss counts as one more in a row. */
export const USABLE_MS = 5_000;

export function portalStep(state: PortalState, event: PortalEvent): PortalState {
  // The error screen stays until the resident or the network starts anew, whatever the page behind it still
  // reports.
  if (state.step === 'failed' && event.type !== 'startedAnew') return state;
  switch (event.type) {
    case 'signedIn':
      return { ...state, step: 'load', token: event.token, openedAt: undefined };
    case 'opened':
      return state.step === 'load'
        ? { ...state, step: 'open', openedAt: state.openedAt ?? event.at }
        : state;
    case 'refused':
    case 'processGone': {
      if (state.step === 'signIn') return state;
      const isCovered = state.step === 'interrupted' || state.step === 'returning';
      if (event.type === 'refused' && (isCovered || (state.step === 'open' && event.isInUse))) {
        return { ...state, complaints: state.complaints + 1 };
      }
      const wasUsable = state.openedAt !== undefined && event.at - state.openedAt > USABLE_MS;
      const setbacks = wasUsable ? 1 : state.setbacks + 1;
      if (setbacks >= MOST_SETBACKS) return { ...state, step: 'failed', error: 'generic' };
      return event.type === 'refused'
        ? { ...portalStart, setbacks, refusal: event.refusal }
        : { ...portalStart, setbacks, renewal: 'proactive' };
    }
    case 'renewed':
      return { ...state, complaints: 0 };
    case 'failed': {
      // Whatever else fails beneath the error screen, the page that it has covered is the one to go back to.
      const pageLeft =
        event.pageLeft === 'one step back' ? event.pageLeft : (state.pageLeft ?? event.pageLeft);
      // Nothing is left when the page that was gone back to fails too: one step further lies another one.
      const isLost = state.openedAt === undefined || pageLeft !== 'beneath';
      if (!pageLeft || (state.step === 'load' && isLost)) {
        return { ...state, step: 'failed', error: event.error };
      }
      // A page that is still there was led to the sign-in: the portal has lost the resident.
      const complaints = state.complaints + (pageLeft === 'beneath' ? 1 : 0);
      return { ...state, step: 'interrupted', error: event.error, pageLeft, complaints };
    }
    case 'goesBack':
      if (state.step !== 'interrupted') return state;
      return state.pageLeft === 'beneath'
        ? { ...state, ...uncovered, step: 'open' }
        : { ...state, step: 'returning' };
    case 'wentBack':
      return { ...state, ...uncovered, step: 'load' };
    case 'startedAnew':
      return portalStart;
  }
}

type Verdict = {
  /** `shown`: the page says by itself what is wrong. */
  then: 'refused' | 'processGone' | 'shown' | ErrorScreenKind;
  report: 'logWarn' | 'logError' | 'error';
  message: string;
};

/** With these a server sends a form back, filled in, with the mistakes that it has found. */
const formStatuses = [400, 409, 422];

/** What a page that can't be shown leads to, and what monitoring hears of it. */
export function judgeFailure(
  { kind, status, stays }: Pick<PageFailure, 'kind' | 'status' | 'stays'>,
  { isRedirect, isOffline }: { isRedirect: boolean; isOffline: boolean },
): Verdict {
  const { GENERIC, NO_INTERNET } = ErrorScreenKind;
  if (kind === 'processGone') {
    const message = 'WebView content process was terminated';
    return { then: 'processGone', report: 'logWarn', message };
  }
  if (kind !== 'status') {
    return {
      // With a network, it is the portal that is out of reach.
      then: isOffline ? NO_INTERNET : GENERIC,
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
    then: stays && formStatuses.includes(status ?? 0) ? 'shown' : GENERIC,
    report: 'logError',
    message:
      status === 401
        ? 'Server responding 401 despite successful oauth redirect and valid tokens'
        : 'Error status code received in webview',
  };
}
