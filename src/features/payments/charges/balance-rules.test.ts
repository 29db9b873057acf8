import { Money } from '@/shared/money/money';
import { findBalanceDay, findCredit, getBalanceStatus, listCharges } from './balance-rules';
import type { OpenChargeBalance } from './open-charge-balance';

const charge = (dueOn: string, description: string) => ({
  amount: new Money(10),
  dueOn,
  description,
  isPastDue: false,
});

const balance = (change: Partial<OpenChargeBalance>): OpenChargeBalance => ({
  __typename: 'OpenChargeBalance',
  totalAmount: new Money(40),
  hasPastDueCharges: false,
  pastDueDate: '2025-05-06',
  totalCreditAndPrepayAmount: new Money(-50),
  openCharges: [
    charge('2025-06-15', 'rent'),
    charge('2025-05-20', 'parking'),
    charge('2025-05-03', 'water'),
    charge('2025-05-20', 'storage'),
  ],
  ...change,
});

const asListed = 'rent parking water storage';

test.each([
  [{}, 'dueSoon', '2025-05-03', 'water parking storage rent', undefined],
  [{ hasPastDueCharges: true }, 'pastDue', '2025-05-06', asListed, undefined],
  [{ hasPastDueCharges: true, pastDueDate: null }, 'pastDue', null, asListed, undefined],
  [{ openCharges: [] }, 'dueSoon', undefined, '', undefined],
  [{ totalAmount: new Money(0), hasPastDueCharges: true }, 'allSet', undefined, asListed, -50],
  [
    { totalAmount: new Money(-1), totalCreditAndPrepayAmount: null },
    'allSet',
    undefined,
    asListed,
    undefined,
  ],
  [
    { totalAmount: new Money(0), totalCreditAndPrepayAmount: new Money(0) },
    'allSet',
    undefined,
    asListed,
    undefined,
  ],
])('a balance with %o is %s', (change, status, day, order, credit) => {
  const given = balance(change);
  const before = [...given.openCharges];
  expect(getBalanceStatus(given)).toBe(status);
  expect(findBalanceDay(given)).toBe(day);
  expect(
    listCharges(given)
      .map(({ description }) => description)
      .join(' '),
  ).toBe(order);
  expect(findCredit(given)?.value).toBe(credit);
  // Other screens show the same list.
  expect(given.openCharges).toEqual(before);
});
