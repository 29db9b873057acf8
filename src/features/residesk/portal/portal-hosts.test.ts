import build from '@/shared/configuration/build.json';
import { createVhost, getBaseUri, getHomePageUri, PortalEnvironment } from './portal-hosts';

const P = build.portalWebDomain;
const { Dev, QA, Production } = PortalEnvironment;

test.each([
  // input, told environment, database, environment, base URI
  [`https://acme.qa.${P}/connect/x`, undefined, 'acme.qa', QA, `https://acme.qa.${P}/connect`],
  [`ACME.${P}`, undefined, 'acme', Production, `https://acme.${P}/connect`],
  [`acme.demo.${P}`, undefined, 'acme.demo', QA, `https://acme.demo.${P}/connect`],
  ['http://localhost:3000/x', undefined, 'localhost:3000', Dev, 'http://localhost:3000'],
  ['localhost', Dev, 'localhost:4000', Dev, 'http://localhost:4000'],
  ['localhost', undefined, 'localhost', Production, `https://localhost.${P}/connect`],
  // No address outside the portal's domain gets a token.
  [
    `https://${P}.evil.example`,
    undefined,
    `${P}.evil.example`,
    Production,
    `https://${P}.evil.example.${P}/connect`,
  ],
] as const)('%s, said to be %s', (input, told, database, environment, baseUri) => {
  const vhost = createVhost(input, told);
  expect(vhost).toMatchObject({ database, environment });
  expect(getBaseUri(vhost)).toEqual(baseUri);
});

test('A portal without a name of its own has no address', () => {
  for (const input of [P, `qa.${P}`]) {
    expect(createVhost(input)).toMatchObject({ database: '', host: null, origin: null });
    expect(() => getBaseUri(createVhost(input))).toThrow(
      'Wildcard databases do not have a base URI',
    );
  }
  expect(() => createVhost(undefined as never)).toThrow('database must be a string');
  expect(() => createVhost(`acme.${P}`, Dev)).toThrow(
    `Environment mismatch: 'acme.${P}' was parsed to be 'acme' for 'production', but was told 'dev'`,
  );
});

test('The way in carries the page and the home', () => {
  const vhost = createVhost(`acme.${P}`);
  expect(getHomePageUri(vhost, { url: '/payments?tab=2#top', unit_uid: 'u 1' })).toBe(
    `https://acme.${P}/connect/oauth/redirect?url=%2Fpayments%3Ftab%3D2%23top&unit_uid=u%201`,
  );
  expect(getHomePageUri(vhost, { url: '' })).toBe(`https://acme.${P}/connect/oauth/redirect`);
});
