import { Money } from '@/shared/money/money';
import { computeFeeAmount, computeTotalAmount, feeWaived } from './fee-rules';

const fixed = (amount: string) =>
  ({ __typename: 'FixedFeeRate', amount: new Money(amount) }) as const;
const percent = (percentage: string) => ({ __typename: 'PercentageFeeRate', percentage }) as const;

test.each([
  ['1000.00', fixed('2.95'), '1002.95', false],
  ['1000.00', fixed('0'), '1000.00', true],
  ['1000.00', percent('2.95'), '1029.50', false],
  ['1234.56', percent('2.95'), '1270.97', false],
  ['999.99', percent('2.95'), '1029.48', false],
  ['0.50', percent('2.95'), '0.51', false],
  ['1000.00', percent('0'), '1000.00', false],
])('%s with %o comes to %s', (amount, feeRate, total, isWaived) => {
  expect(computeTotalAmount(new Money(amount), feeRate).toString()).toBe(total);
  expect(feeWaived(feeRate)).toBe(isWaived);
});

test('only a fee in per cent has a least amount', () => {
  const [amount, minimum] = [new Money('0.50'), new Money('1.00')];
  expect(computeFeeAmount(amount, '2.95', minimum)).toEqual(minimum);
  expect(computeFeeAmount(amount, new Money('0.30'), minimum)).toEqual(new Money('0.30'));
});
