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
  [site, 'hearthlane://onboarding?leaseSigned=true', 'openByPhone'],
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
