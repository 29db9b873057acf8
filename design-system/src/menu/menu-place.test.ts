import { menuPlace } from './menu-place';

it.each([
  ['above the navigation buttons', 300, { top: 360, height: 900 - 360 - 48 - 8 }],
  ['below the clock', 700, { top: 24 + 8, height: 700 - 4 - 24 - 8 }],
])('a menu ends %s', (_where, y, place) => {
  const trigger = { x: 16, y, width: 380, height: 56 };
  const window = { width: 412, height: 900, insets: { top: 24, bottom: 48 } };
  expect(menuPlace(trigger, window, { height: 400 })).toMatchObject(place);
});
