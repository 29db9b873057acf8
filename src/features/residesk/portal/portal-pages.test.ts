import build from '@/shared/configuration/build.json';
import { createVhost } from './portal-hosts';
import { decidePortalNavigation, isPortalPage, isRedirectPage, pathOnPortal } from './portal-pages';

const P = build.portalWebDomain;
const { shortDomain, signInHost, cardGatewayDomain, signatureFormsHost, cloudStorageHost } =
  build.portalPages;
const site = createVhost(`acme.${P}`);
const own = site.origin!;
const local = createVhost('localhost:57123');
const action = 'react-js-navigation://%7B%22type%22%3A%22LOGOUT%22%7D';

test.each([
  [site, `https://acme.${P}/connect/payments`, 'load'],
  [site, `https://other.qa.${P}`, 'load'],
  [site, `https://go.${shortDomain}/a`, 'load'],
  [site, `https://pay.${cardGatewayDomain}/card`, 'load'],
  [site, `https://${signatureFormsHost}/esignature/1`, 'load'],
  [site, `https://${cloudStorageHost}/bucket/lease.pdf`, 'load'],
  // As close as others can come.
  [site, `https://www.${P}/`, 'openOutside'],
  [site, `https://${P}/`, 'openOutside'],
  [site, `https://acme.${P}.evil.example/`, 'openOutside'],
  [site, `https://acme.${P}@evil.example/`, 'openOutside'],
  [site, `https://evil.example/?https://acme.${P}/`, 'openOutside'],
  [site, `https://not${cloudStorageHost}/`, 'openOutside'],
  [site, `https://${signatureFormsHost}/esignature/`, 'openOutside'],
  [site, `https://${signatureFormsHost}/account`, 'openOutside'],

  [site, `https://${signInHost}.${shortDomain}/auth`, 'signIn'],
  [site, `https://${signInHost}.qa.${shortDomain}`, 'signIn'],
  [site, `https://my${signInHost}.${shortDomain}`, 'load'],
  [local, 'http://localhost:9781/auth', 'signIn'],

  [site, action, 'act'],
  [site, 'tel:+15035550100', 'openByPhone'],
  [site, `http://acme.${P}/`, 'openByPhone'],
  [local, 'http://localhost:57123/payments', 'load'],
  [local, 'http://localhost:3000/', 'load'],
  [local, 'http://localhost:571234/', 'openOutside'],
  [local, 'http://127.0.0.1:57123/', 'openOutside'],
])('from %o to %s: %s', (vhost, address, decision) => {
  const to = (isTopFrame: boolean, isOffline: boolean) =>
    decidePortalNavigation({ address, isTopFrame }, { vhost, isOffline });
  expect(to(true, false)).toBe(decision);
  expect(to(true, true)).toBe(decision === 'openByPhone' ? decision : 'offline');
  const isWebPage = address.startsWith('http');
  expect(to(false, false)).toBe(isWebPage && decision !== 'openByPhone' ? 'load' : decision);
});

const fileStore = `https://${cloudStorageHost}`;

test.each([
  // who says it, what becomes of a link to a screen, and of the one that signs out
  ['the portal', { origin: own }, 'openByPhone', 'signOut'],
  ['its server, on the way back', { redirectedBy: own }, 'openByPhone', 'openByPhone'],
  ['its public file store', { origin: fileStore }, 'refuse', 'refuse'],
  ['a server of others', { redirectedBy: fileStore }, 'refuse', 'refuse'],
  ['a frame', {}, 'refuse', 'refuse'],
  ['a frame that speaks', { origin: 'https://ads.example' }, 'refuse', 'refuse'],
])("of the app's own links, %s opens", (_who, said, screen, signOut) => {
  const decide = (address: string) =>
    decidePortalNavigation(
      { address, isTopFrame: true, ...said },
      { vhost: site, isOffline: false },
    );
  expect(decide('hearthlane://onboarding?leaseSigned=true')).toBe(screen);
  expect(decide('hearthlane://sign-out')).toBe(signOut);
  expect(decide('HEARTHLANE:///sign-out/?now')).toBe(signOut);
});

test.each([
  [`https://acme.${P}`, site, true],
  [`https://${shortDomain}`, site, false],
  [`https://pay.${cardGatewayDomain}`, site, false],
  [`https://acme.${P}.evil.example`, site, false],
  [`http://acme.${P}`, site, false],
  ['http://localhost:4000', site, false],
  ['http://localhost:4000', local, true],
  ['http://localhost:57123', local, true],
  ['http://127.0.0.1:57123', local, false],
  ['', site, false],
  [undefined, site, false],
])('%s may act on the app, with the portal at %o: %s', (origin, vhost, mayAct) => {
  expect(isPortalPage(origin, vhost)).toBe(mayAct);
});

test('The pages that only sign in are known', () => {
  expect(isRedirectPage(`https://acme.${P}/connect/oauth/redirect`, site)).toBe(true);
  expect(isRedirectPage(`https://acme.${P}/api/v1/oauth/redirect`, site)).toBe(true);
  expect(isRedirectPage(`https://acme.${P}/connect/payments`, site)).toBe(false);
  expect(isRedirectPage('http://localhost:57123/oauth/redirect', local)).toBe(true);
  expect(isRedirectPage('http://localhost:57123/payments', local)).toBe(false);
});

test.each([
  [`https://ACME.${P}/payments?tab=2#top`, '/payments?tab=2#top'],
  [`https://acme.${P}`, '/'],
  [`https://other.${P}/payments`, undefined],
  [`https://acme.${P}:8443/payments`, undefined],
  ['/payments', undefined],
  // To a browser, such a path is another host.
  [`https://acme.${P}//evil.example/a`, '/evil.example/a'],
  [`https://acme.${P}/.//evil.example`, '/evil.example'],
  [`hearthlane://acme.${P}/\\evil.example`, '/evil.example'],
])('of the link %s the portal gets %s', (address, path) => {
  expect(pathOnPortal(address, own)).toBe(path);
});
