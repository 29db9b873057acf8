import { isAppLink } from '@/shared/navigation/app-link';

/** Where a page given as HTML stands: without an address it had no storage, and no name to know it by. */
export const inlineAddress = 'http://localhost';

/** A value as it stands in a script, also in one inside a page: no text in it can end either. */
export const scriptValue = (value: unknown): string =>
  (JSON.stringify(value) ?? 'null').replace(
    /[<\u2028\u2029]/g,
    (character) => `\\u${character.charCodeAt(0).toString(16).padStart(4, '0')}`,
  );

/** Scheme, host and port. Pages without them, such as files, have none in common. */
export function originOf(address: string): string | undefined {
  try {
    const { origin } = new URL(address);
    return origin === 'null' ? undefined : origin;
  } catch {
    return undefined;
  }
}

export type Navigation = {
  address: string;
  /** False for a frame inside the page. */
  isTopFrame: boolean;
  /** Of the page that leads there. Missing when it may have been a frame inside it. */
  origin?: string;
  /** Of the server that leads there, in answer to the page. */
  redirectedBy?: string;
};

/** `openOutside` hands the address to the phone: a call, a mail, another app. */
type NavigationDecision = 'load' | 'openOutside' | 'refuse';

/** Speaks of the addresses that matter to a screen, and leaves the others as they are. */
export type NavigationRule = (navigation: Navigation) => NavigationDecision | undefined;

const pageSchemes = ['https:', 'http:', 'about:', 'blob:', 'data:'];
const schemesOfThisPhone = [
  'file:',
  'content:',
  'javascript:',
  'intent:',
  'about:',
  'blob:',
  'data:',
];

/** What becomes of an address that a page leads to. No rule can load or hand out what is unsafe. */
export function decideNavigation(
  navigation: Navigation,
  pageAddress: string,
  rule?: NavigationRule,
): NavigationDecision {
  const scheme = /^[a-z][a-z\d+.-]*:/i.exec(navigation.address)?.[0].toLowerCase() ?? '';
  // One of the app's own files never leads out of them.
  const canLoad = (pageAddress.startsWith('file:') ? ['file:'] : pageSchemes).includes(scheme);
  // Only a rule can say whose pages may open the app's own screens.
  const unsaid = isAppLink(navigation.address) ? 'refuse' : 'openOutside';
  const decision = rule?.(navigation) ?? (canLoad ? 'load' : unsaid);
  const isSafe =
    decision === 'load' ? canLoad : scheme !== '' && !schemesOfThisPhone.includes(scheme);
  return isSafe ? decision : 'refuse';
}

/** A script for pages of one origin: another page in their place must not learn what it says. */
export const onlyAt = (origin: string | undefined, script: string) =>
  `if (location.origin === ${scriptValue(origin)}) {\n${script}\n}`;

/** Gives a page a message as another window would. */
export const messageScript = (payload: unknown) =>
  `dispatchEvent(new MessageEvent('message', ${scriptValue({ data: JSON.stringify(payload) })}));`;
