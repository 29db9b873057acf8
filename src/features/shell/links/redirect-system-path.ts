import { askToSignOut } from '@/features/sign-in/ask-to-sign-out';
import { LinkingError } from '@/shared/errors/errors';
import { Datadog } from '@/shared/monitoring/datadog';
import { openOutsideApp } from '@/shared/platform/in-app-browser';
import { resolveDeeplink } from '@/shared/platform/link-resolver';
import { RESOLVE_FAILURE_URL } from '@/shared/platform/link-resolver-service';
import { authActor } from '@/shared/session/auth-actor';
import { isAuthenticatedSelector } from '@/shared/session/selectors';
import { isPlatformLink, isPortalShortLink, isResideskUrlBanned } from './platform-links';
import { prepareAuth } from './prepare-auth';
import { isStillAwaited, forgetEarlierLinks } from './late-links';

export type IncomingLink = {
  path: string;
  /** Whether the link launched the app. */
  initial: boolean;
};

/**
 * Turns a link that another app opened into what the router opens, and has the session select a home that it
 * is for. Never fails. Gives "" when the resident has gone on meanwhile: then nothing opens.
 */
export async function redirectSystemPath({ path: link, initial }: IncomingLink): Promise<string> {
  forgetEarlierLinks();
  try {
    const url = new URL(link);
    if (isPlatformLink(url)) return await openPortal(url, initial);
    if (screenPath(url) === '/sign-out') {
      void askToSignOut({ isByLink: true });
      return initial ? '/' : '';
    }
    // The sign-in page would lead a resident who is signed in back to the start.
    if (screenPath(url) === '/sign-in' && !initial && isSignedIn()) return '';
    return openScreen(url, initial) ? link : `/${url.search}`;
  } catch (error) {
    Datadog.addError(new LinkingError('An error occured within redirectSystemPath'), {
      deeplink: link,
      error,
    });
    return '/';
  }
}

const isSignedIn = () => isAuthenticatedSelector(authActor.getSnapshot());

const isOfNoHome = (path: string) => /^\/($|sign-in$|about(\/|$))/.test(path);

/** Tells whether the link names a screen; the router knows which. */
function openScreen(url: URL, initial: boolean): boolean {
  const path = screenPath(url);
  // For these, no home is selected and no sign-in leads there, except when a lease renewal was signed.
  if (!isOfNoHome(path) || url.searchParams.has('renewalDocumentSigned')) {
    void prepareAuth(path + url.search, initial);
  }
  return path !== '/';
}

/** "hearthlane://contact/messages" and "hearthlane:///contact/messages" name the same screen. */
export function screenPath({ protocol, host, pathname }: URL): string {
  const path = protocol === 'hearthlane:' ? `${host}/${pathname}` : pathname;
  return `/${path.split('/').filter(Boolean).join('/')}`;
}

async function openPortal(link: URL, initial: boolean): Promise<string> {
  const isAwaited = isStillAwaited();
  const target = isPortalShortLink(link) ? await resolveDeeplink(link.href) : link.href;
  if (!initial && !isAwaited()) return '';
  const initialURL = target === RESOLVE_FAILURE_URL ? undefined : target;
  if (!initialURL) {
    Datadog.addError(new LinkingError('Error resolving link'), { deeplink: link.href });
  }
  const isBanned = initialURL !== undefined && isResideskUrlBanned(initialURL);
  if (isBanned) {
    openOutsideApp(initialURL).catch((error: unknown) =>
      Datadog.addError(new LinkingError('Error opening banned URL'), { error }),
    );
  }
  const route =
    initialURL && !isBanned ? `/webview?initialURL=${encodeURIComponent(initialURL)}` : '/webview';
  void prepareAuth(route, initial, initialURL);
  return route;
}
