import { isDismissed, opacityAt } from './drag-to-dismiss';

it.each([
  ['a slow drag to the threshold', 150, 0, false],
  ['a slow drag past it', 151, 0, true],
  ['a short flick', 40, 800, true],
  ['a short drag let go at the limit', 40, 500, false],
  ['an upward flick', -20, -900, false],
])('%s', (_, distance, velocity, closes) => {
  expect(isDismissed(distance, velocity)).toBe(closes);
});

it('never fades out while a finger is on it', () => {
  expect([0, 150, 300].map(opacityAt)).toEqual([1, 0.5, 0.3]);
});
