/*
 * Builds the payment state that a resident starts with: books for each home whose category is
 * 'Hearthlane', and one set of payment methods for all homes. The books depend on the home's id,
 * and their calendar days are counted from `now` with `dateIn`, so they stay the same distance
 * from today. Automatic and scheduled payments name their method by its key in `paymentMethods`,
 * so both sides must change together.
 */
import type { ResidentName } from './resident-names.ts';
import { homes, type Home } from './homes.ts';
import { seedLedger, type Ledger } from './payment-history.ts';
import { dateIn } from './residency.ts';

export type PaymentsState = {
  /** What is owed and paid for each home, by its residency's id. */
  books: Record<string, Books>;
  /** The resident's own, for all homes. */
  paymentMethods: Record<string, PaymentMethod>;
};

/** One set for all screens: what one of them changes, the others show. Amounts are as the API sends them. */
export type Books = {
  paymentsEnabled: boolean;
  mustPayBalanceInFull: boolean;
  /** What is open. Without charges there is only the credit. */
  charges?: Record<string, { amount: string; dueOn: string; description: string }>;
  /** What was paid ahead, below zero. */
  credit: string;
  /** Paid, and not in the balance yet. */
  pendingPayments?: Record<string, { amount: string; createdAt: string }>;
  autoPayments?: Record<string, AutoPayment>;
  scheduledPayments?: Record<string, ScheduledPayment>;
  /**
   * Seeded for 'living-in' alone; its newest payment lies 24 days back, like the `lastPaidDate` of
   * 'autopay-rent'.
   */
  ledger?: Ledger;
};

export type AutoPayment = {
  /** Whatever is open, when left out. */
  amount?: string;
  /**
   * `__typename` tells which field to read: a percentage, or an amount of money. Both are text.
   */
  feeRate:
    | { __typename: 'PercentageFeeRate'; percentage: string }
    | { __typename: 'FixedFeeRate'; amount: string };
  /**
   * Calendar days as YYYY-MM-DD, seeded with the nearest first and 30 days between them.
   */
  nextPostDates: string[];
  lastPaidDate?: string;
  paymentMethodId: string;
};

export type ScheduledPayment = {
  amount: string;
  fee: string;
  scheduledTransactionDate?: string;
  paymentMethodId: string;
};

/**
 * A method doesn't hold its own id: that is its key in `paymentMethods`. Check `__typename` before
 * reading the other fields, since only `oneTimeUse` is common to all three.
 */
export type PaymentMethod =
  | {
      __typename: 'BankAccountPaymentMethodType';
      accountNumberLast4: string;
      accountType: 'Checking' | 'Savings';
      personalAccount: boolean;
      oneTimeUse: boolean;
    }
  | {
      __typename: 'CardPaymentMethodType';
      cardBrand: string;
      cardNumberLast4: string;
      debitCard: boolean;
      fromRentalApplication: boolean;
      oneTimeUse: boolean;
    }
  | { __typename: 'DigitalPaymentMethodType'; walletType: string; oneTimeUse: boolean };

const checking: PaymentMethod = {
  __typename: 'BankAccountPaymentMethodType',
  accountNumberLast4: '1234',
  accountType: 'Checking',
  personalAccount: true,
  oneTimeUse: false,
};
const card: PaymentMethod = {
  __typename: 'CardPaymentMethodType',
  cardBrand: 'Visa',
  cardNumberLast4: '4242',
  debitCard: false,
  fromRentalApplication: true,
  oneTimeUse: false,
};
const phone: PaymentMethod = {
  __typename: 'DigitalPaymentMethodType',
  walletType: 'GooglePay',
  oneTimeUse: false,
};

/**
 * Homes in other categories get no entry in `books`, so a lookup by their residency can find
 * nothing. The methods are copied, so changing one in a state leaves the constants above as they
 * were for the next seed.
 */
export const seedPayments = (name: ResidentName, now: Date): PaymentsState => ({
  books: Object.fromEntries(
    homes(name)
      .filter(({ category }) => category === 'Hearthlane')
      .map((home) => [`residency-${home.id}`, booksOf(home, now)]),
  ),
  paymentMethods: {
    'method-checking': { ...checking },
    'method-card': { ...card },
    'method-phone': { ...phone },
  },
});

function booksOf({ id }: Home, now: Date): Books {
  const day = (days: number) => dateIn(days, now);
  const settings = { paymentsEnabled: true, mustPayBalanceInFull: false };
  const rent = { amount: '1840.00', description: 'Rent' };
  // These homes have rent nine days overdue and no credit. The optional parts stay undefined, not
  // empty.
  if (id !== 'living-in') {
    return { ...settings, charges: { rent: { ...rent, dueOn: day(-9) } }, credit: '0.00' };
  }
  // Open charges are 1840.00 + 95.00 = 1935.00, and the credit of -50.00 brings that to 1885.00.
  // The pending 120.00, made two hours before `now`, is not taken off here. Parking is due in four
  // days and its scheduled payment falls on day three, a day ahead.
  return {
    ...settings,
    charges: {
      rent: { ...rent, dueOn: day(6) },
      parking: { amount: '95.00', dueOn: day(4), description: 'Parking space 14' },
    },
    credit: '-50.00',
    pendingPayments: {
      'pending-1': {
        amount: '120.00',
        createdAt: new Date(now.getTime() - 7_200_000).toISOString(),
      },
    },
    autoPayments: {
      'autopay-rent': {
        amount: '1000.00',
        feeRate: { __typename: 'PercentageFeeRate', percentage: '2.95' },
        nextPostDates: [day(6), day(36)],
        lastPaidDate: day(-24),
        paymentMethodId: 'method-card',
      },
      'autopay-balance': {
        feeRate: { __typename: 'FixedFeeRate', amount: '0.00' },
        nextPostDates: [day(12), day(42)],
        paymentMethodId: 'method-checking',
      },
    },
    scheduledPayments: {
      'payment-parking': {
        amount: '95.00',
        fee: '0.00',
        scheduledTransactionDate: day(3),
        paymentMethodId: 'method-checking',
      },
    },
    ledger: seedLedger(now),
  };
}
