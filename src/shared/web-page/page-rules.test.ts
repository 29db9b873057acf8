import { decideNavigation, originOf, scriptValue } from './page-rules';

test.each([
  ['</script><!-- "quotes" \\ and `ticks` ${name}'],
  ['first line\u2028second\u2029third'],
  [{ token: "it's", list: [1, null, true], 'a<b': { '\u2028': 'é😀' } }],
])('%j arrives in a script as it was, and ends neither text nor script', (value) => {
  const literal = scriptValue(value);
  expect(literal).not.toMatch(/[<\u2028\u2029]/);
  // oxlint-disable-next-line no-eval
  expect((0, eval)(`(${literal})`)).toEqual(value);
});

const partner = 'https://partner.example/start';
const file = 'file:///assets/licenses.html';

test.each([
  [partner, 'https://elsewhere.example', undefined, 'load'],
  [partner, 'about:blank', undefined, 'load'],
  [partner, 'tel:+15035550100', undefined, 'openOutside'],
  [partner, 'hearthlane://onboarding', undefined, 'refuse'],
  [partner, 'Hearthlane:sign-out', undefined, 'refuse'],
  [partner, 'FILE:///data/tokens', undefined, 'refuse'],
  [partner, 'javascript:alert(1)', undefined, 'refuse'],
  [partner, 'intent://pay#Intent;end', undefined, 'refuse'],
  [partner, '/relative', undefined, 'refuse'],
  [partner, 'https://elsewhere.example', 'openOutside', 'openOutside'],
  [partner, 'https://elsewhere.example', 'refuse', 'refuse'],
  // No rule makes these safe.
  [partner, 'file:///data/tokens', 'load', 'refuse'],
  [partner, 'content://contacts', 'openOutside', 'refuse'],
  [file, 'file:///assets/other.html', undefined, 'load'],
  [file, 'https://elsewhere.example', undefined, 'openOutside'],
] as const)('from %s to %s, where the rule says %s: %s', (page, address, said, decision) => {
  expect(decideNavigation({ address, isTopFrame: true }, page, () => said)).toBe(decision);
});

test('An origin is scheme, host and port', () => {
  expect(originOf('https://Partner.example:443/a?b')).toBe('https://partner.example');
  expect(originOf('null')).toBeUndefined();
  expect(originOf(file)).toBeUndefined();
});
