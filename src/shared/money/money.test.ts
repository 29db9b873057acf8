import { formatCurrencyWithMinimalPrecision } from './format-currency';
import { Money } from './money';

test.each([
  ['12.50', 12.5, '12.50', '$12.50', 50],
  ['$1,234,567.89', 1234567.89, '1234567.89', '$1,234,567.89', 89],
  [0.1 + 0.2, 0.3, '0.30', '$0.30', 30],
  [1.005, 1.01, '1.01', '$1.01', 1],
  ['-0.005', 0, '0.00', '$0.00', 0],
  ['-12.999', -13, '-13.00', '-$13.00', 0],
  [-0.05, -0.05, '-0.05', '-$0.05', -5],
  [1e-7, 0, '0.00', '$0.00', 0],
  ['9876543210123.45', 9876543210123.45, '9876543210123.45', '$9,876,543,210,123.45', 45],
])('%s is held in whole cents', (input, value, text, formatted, cents) => {
  const money = new Money(input);
  expect([money.value, String(money), money.format(), money.cents()]).toEqual([
    value,
    text,
    formatted,
    cents,
  ]);
});

test('calculates exactly and rounds halves up to the cent', () => {
  const rent = new Money('1999.99');
  expect(rent.add(new Money('0.02')).value).toBe(2000.01);
  expect(new Money(0.3).subtract(new Money(0.1)).value).toBe(0.2);
  expect(new Money(11.5).multiply(1.15).value).toBe(13.23);
  expect(new Money(0.15).divide(6).value).toBe(0.03);
  expect(new Money(100).divide(-3).value).toBe(-33.33);
  expect(new Money(-0.25).divide(10).value).toBe(-0.02);
  expect(new Money(2) > new Money(10)).toBe(false);
  expect(new Money('5').equals(new Money(5))).toBe(true);
  expect(JSON.stringify({ amount: rent })).toBe('{"amount":1999.99}');
});

test.each([
  [300000, '300k'],
  [1000000, '1,000k'],
  [12500, '13k'],
])('writes %d as thousands', (amount, text) => {
  expect(new Money(amount).divide(1000).format({ precision: 0, pattern: '#k' })).toBe(text);
});

test('leaves the minus out when asked to', () => {
  expect(new Money(-1234.5).format({ negativePattern: '!#' })).toBe('$1,234.50');
});

test('reads no amount where there is none', () => {
  for (const input of ['', 'abc', '.', '1.2.3', '12 dollars', NaN, Infinity, null, undefined, {}]) {
    expect(Money.read(input)).toBeUndefined();
  }
  expect(() => new Money('abc')).toThrow(RangeError);
});

test.each([
  ['25000.00', '$25,000'],
  ['1000.10', '$1,000.10'],
  ['0', '$0'],
  ['0.05', '$0.05'],
  ['-12.00', '-$12'],
  ['-12.50', '-$12.50'],
])('writes cents only where there are any: %s', (amount, text) => {
  expect(formatCurrencyWithMinimalPrecision(new Money(amount))).toBe(text);
});
