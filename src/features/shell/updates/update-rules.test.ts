import { Constants } from '@/shared/configuration/constants';
import { isForcedOTA, isUpdateAboveCurrentVersion } from './update-rules';

const manifest = (corvanta?: object) => ({ extra: { expoClient: { extra: { corvanta } } } });

test.each([
  ['1.0.5.10', true],
  ['9.9.5.10', true],
  ['1.0.6.10', true],
  ['1.0.6.0', false],
  ['1.0.4.12', false],
  ['1.0.5.9', false],
  ['1.0.5', false],
  ['', false],
  [undefined, false],
])('for build 1.0.5.9 update %s is newer: %s', (fullConfigVersion, isNewer) => {
  jest.replaceProperty(Constants, 'VERSION_NUMBER', '1.0.5.9');
  expect(isUpdateAboveCurrentVersion(manifest({ fullConfigVersion }))).toBe(isNewer);
});

test('an update is forced when its index is above the one that the build includes', () => {
  jest.replaceProperty(Constants, 'FORCE_UPDATE_INDEX', 3);
  expect([3, 4].map((forcedOTAIndex) => isForcedOTA(manifest({ forcedOTAIndex })))).toEqual([
    false,
    true,
  ]);
  expect([manifest(), {}, undefined].map(isForcedOTA)).toEqual([false, false, false]);
});
