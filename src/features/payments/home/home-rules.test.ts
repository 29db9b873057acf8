import { Money } from '@/shared/money/money';
import { getHomePermissions, homeFlags } from './home-permissions';
import { readPaymentsRoot } from './payments-root';

const allFlags = (isOn: boolean) =>
  Object.fromEntries(homeFlags.map((flag) => [flag, isOn])) as Record<
    (typeof homeFlags)[number],
    boolean
  >;
const allowed = (flags: ReturnType<typeof allFlags> | null, paymentsEnabled: boolean) =>
  Object.entries(getHomePermissions(flags, paymentsEnabled))
    .filter(([, isAllowed]) => isAllowed)
    .map(([name]) => name.replace('allows', ''));

test('the page offers what is switched on, and online only what can be paid there', () => {
  const offline = ['PaymentHistory', 'PendingPaymentsWarning', 'ScheduledPayments'];
  expect(allowed(allFlags(true), true).sort()).toEqual(['Bestegg', ...offline, 'Wallet']);
  expect(allowed(allFlags(true), false)).toEqual(offline);
  expect(allowed(allFlags(false), true)).toEqual([]);
  // Nobody knows whether the warning is off.
  expect(allowed(null, true)).toEqual(['PendingPaymentsWarning']);
});

test('what the server can’t say keeps nobody from paying', () => {
  const problem = { __typename: 'GenericProblem', message: 'Closed for today.' } as const;
  for (const answer of [problem, null]) {
    const root = readPaymentsRoot({
      immediatePendingPayments: answer,
      paymentSettings: answer,
      openChargeBalance: answer,
    });
    expect(root).toEqual({
      paymentsEnabled: true,
      mustPayBalanceInFull: false,
      openChargeBalanceAmount: new Money(0),
      pendingPayments: [],
    });
  }
});
