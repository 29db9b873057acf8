import { Constants } from '@/shared/configuration/constants';
import { performProfiling } from './perform-profiling';

jest.mock('@/shared/platform/device-profiling', () => ({
  profileDevice: async (...settings: string[]) => JSON.stringify(settings),
}));

const { TMX_ORG_ID: ours, TMX_FP_SERVER: host } = Constants;
const domain = host.slice(host.indexOf('.') + 1);

test.each([
  [ours, host],
  ['ABCD1234', `Eu-2.${domain}`],
])('profiles for %s at %s', async (...settings) => {
  expect(await performProfiling('session', ...settings)).toEqual(['session', ...settings]);
});

test.each([
  ['abcd123', host, 'orgId'],
  ['abcd12345', host, 'orgId'],
  ['abcd_123', host, 'orgId'],
  [ours, '', 'fpServer'],
  [ours, domain, 'fpServer'],
  [ours, `a.b.${domain}`, 'fpServer'],
  [ours, `${host}.`, 'fpServer'],
  [ours, `${host}:443`, 'fpServer'],
  [ours, `eu.${domain.toUpperCase()}`, 'fpServer'],
  [ours, `eu.${domain}.elsewhere.example`, 'fpServer'],
])('refuses %s at %s', async (orgId, fpServer, setting) => {
  await expect(performProfiling('session', orgId, fpServer)).rejects.toThrow(
    `Invalid ${setting} format`,
  );
});
