import { dismissTargetOf, hasOwnDismissControl } from './dismiss-rules';

test.each([
  ['button', false, true],
  ['icon', false, true],
  ['back', false, false],
  ['backIcon', false, false],
  ['back', true, true],
  ['backIcon', true, true],
] as const)('a modal left by "%s" (forced route: %s) has its own control: %s', (...row) => {
  const [type, isRouteForced, expected] = row;
  expect(hasOwnDismissControl(type, isRouteForced)).toBe(expected);
});

const modal = { pathname: '/onboarding/utilities', canGoBack: false };

test.each([
  ['one step back', { ...modal, canGoBack: true, fallbackDismissRoute: '/account' }, 'back'],
  [
    'the forced route',
    { ...modal, canGoBack: true, forceDismissRoute: '/onboarding' },
    '/onboarding',
  ],
  ['the fallback', { ...modal, fallbackDismissRoute: '/account' }, '/account'],
  ['the parent path', modal, '/onboarding'],
  ['the start, from a path without a parent', { ...modal, pathname: '/onboarding' }, '/'],
] as const)('dismissing leads to %s', (_name, situation, target) => {
  expect(dismissTargetOf(situation as never)).toBe(target);
});
