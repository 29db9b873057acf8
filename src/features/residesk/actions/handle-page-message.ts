import { Datadog } from '@/shared/monitoring/datadog';
import type { InternalVhost } from '../portal/portal-hosts';
import { appScheme, isPortalPage } from '../portal/portal-pages';
import { WebViewError } from '../portal/web-view-error';
import { actionDispatcher } from './action-dispatcher';
import { readAction, type PortalAction, type ReplyToPage } from './portal-action';

type Said = {
  /** A posted message, or an address of the portal's own scheme. */
  text: string;
  /** Missing when any frame of the page may have said it. */
  origin?: string;
  /** Only a message can be answered. */
  answer?: ReplyToPage;
};

/** Acts on what a page says, if it is one of the portal's own. Gives the action that it was. */
export async function handlePageMessage(
  { text, origin, answer }: Said,
  vhost: InternalVhost,
): Promise<PortalAction | undefined> {
  if (!isPortalPage(origin, vhost)) {
    Datadog.logWarn('WebView dropped a message from outside the portal', { origin });
    return undefined;
  }
  const action = text.startsWith(appScheme) ? readAddress(text) : readMessage(text);
  if (!action) return undefined;
  const result = await actionDispatcher(action);
  if (answer && typeof result === 'function') result(answer);
  return action;
}

function readMessage(message: string) {
  try {
    return readAction(message);
  } catch {
    reportUnreadable('Error parsing postMessage', message);
    return undefined;
  }
}

function readAddress(url: string) {
  try {
    return readAction(decodeURIComponent(url.slice(appScheme.length)));
  } catch {
    reportUnreadable('Error parsing react-js-navigation url', url);
    return undefined;
  }
}

/** It may hold anything that a page shows, and the parser's error quotes it: neither is repeated. */
const reportUnreadable = (message: string, said: string) =>
  Datadog.addError(new WebViewError(message), { length: said.length });
