import { capabilities, parseCapabilities, serializeCapabilities } from './capabilities';

test('The portal learns what the app can do', () => {
  expect(serializeCapabilities(capabilities)).toBe('AppCapabilities/1 (b1d0f1g1)');
  const allOn = capabilities.map((entry) => ({ ...entry, enabled: true }));
  expect(serializeCapabilities(allOn)).toBe('AppCapabilities/1 (b1d2f1g1)');
  expect(serializeCapabilities([])).toBe('AppCapabilities/1 ()');
});

test.each([
  [
    'Browser AppCapabilities/1 (b12x1d0) more',
    [
      ['b', 12, true],
      ['d', 0, false],
    ],
  ],
  ['AppCapabilities/1 (xy1)', []],
  ['Browser', undefined],
])('%s', (userAgent, entries) => {
  const read = parseCapabilities(userAgent);
  expect(read?.map(({ capability, version, enabled }) => [capability, version, enabled])).toEqual(
    entries,
  );
});
