import build from '@/shared/configuration/build.json';

/** Whether a link leads to the site of the company that runs the homes, or to a subdomain. */
export const isPlatformLink = ({ protocol, hostname }: URL): boolean =>
  ['http:', 'https:'].includes(protocol) &&
  (hostname === build.platformWebDomain || isBelow(hostname, build.platformWebDomain));

/** A short link that stands for a page of a home's portal site. */
export const isPortalShortLink = ({ hostname, pathname }: URL): boolean =>
  isBelow(hostname, build.portalWebDomain) && pathname.startsWith('/uni/');

const isBelow = (host: string, domain: string) => host.endsWith(`.${domain}`);

/** Pages of the portal that never show inside the app. */
export const isResideskUrlBanned = (url: string): boolean =>
  new URL(url).pathname.includes('/connect/activations/');
