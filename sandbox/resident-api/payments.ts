import type { AutoPayment, Books, ScheduledPayment } from '../seed/payments.ts';
import { dateIn } from '../seed/residency.ts';
import { publicEncryptionKey } from './account-encryption.ts';
import { problem, type Context } from './context.ts';

type OfResidency = { residencyId: string };

/** Answers from a home's books, where it has any. */
const fromBooks =
  (read: (books: Books, context: Context) => object) =>
  ({ residencyId }: OfResidency, context: Context) => {
    const books = context.state.books[residencyId];
    return books ? read(books, context) : problem('Nothing is paid for this home here.');
  };

const withIds = <Item extends object>(items: Record<string, Item> = {}) =>
  Object.entries(items).map(([id, item]) => ({ id, ...item }));

const sum = (amounts: string[]) =>
  (amounts.reduce((cents, amount) => cents + Math.round(Number(amount) * 100), 0) / 100).toFixed(2);

type OfPayment = { input: OfResidency & { id: string } };

/** Removes a payment from the books, and gives it back with its id. */
function takeOut<Payment extends object>(payments: Record<string, Payment> = {}, id: string) {
  const payment = payments[id];
  delete payments[id];
  return payment && { id, ...payment };
}

const notScheduled = () => problem('This payment is no longer scheduled.', 'PaymentsDomainProblem');

export const payments = {
  paymentSettings: fromBooks(({ paymentsEnabled, mustPayBalanceInFull }) => ({
    __typename: 'PaymentSettings',
    paymentsEnabled,
    mustPayBalanceInFull,
    publicEncryptionKey,
  })),

  openChargeBalance: fromBooks(({ charges = {}, credit }) => {
    const today = dateIn(0, new Date());
    const openCharges = Object.values(charges).map((charge) => ({
      ...charge,
      isPastDue: charge.dueOn < today,
    }));
    const pastDue = openCharges.filter(({ isPastDue }) => isPastDue).map(({ dueOn }) => dueOn);
    return {
      __typename: 'OpenChargeBalance',
      totalAmount: sum([...openCharges.map(({ amount }) => amount), credit]),
      hasPastDueCharges: pastDue.length > 0,
      pastDueDate: pastDue.sort()[0],
      totalCreditAndPrepayAmount: credit,
      openCharges,
    };
  }),

  immediatePendingPayments: fromBooks(({ pendingPayments }) => ({
    __typename: 'ImmediatePendingPayments',
    payments: withIds(pendingPayments).map(({ createdAt, ...payment }) => ({
      ...payment,
      createdAtVhostTimezone: createdAt,
    })),
  })),

  /** The next one first. */
  upcomingPayments: fromBooks((books, context) => {
    const payments = [
      ...withIds(books.autoPayments).map((payment) => ({
        day: payment.nextPostDates[0] ?? '',
        payment: autoPayment(payment, context),
      })),
      ...withIds(books.scheduledPayments).map((payment) => ({
        day: payment.scheduledTransactionDate ?? '',
        payment: scheduledPayment(payment, context),
      })),
    ];
    return {
      __typename: 'UpcomingPayments',
      payments: payments
        .sort((one, other) => one.day.localeCompare(other.day))
        .map(({ payment }) => payment),
    };
  }),

  cancelScheduledPayment({ input: { id, residencyId } }: OfPayment, context: Context) {
    const payment = takeOut(context.state.books[residencyId]?.scheduledPayments, id);
    return payment ? scheduledPayment(payment, context) : notScheduled();
  },

  deleteAutoPayment({ input: { id, residencyId } }: OfPayment, context: Context) {
    const payment = takeOut(context.state.books[residencyId]?.autoPayments, id);
    return payment ? autoPayment(payment, context) : notScheduled();
  },
};

const paymentMethod = (id: string, { state }: Context) => ({ id, ...state.paymentMethods[id] });

const autoPayment = (payment: AutoPayment & { id: string }, context: Context) => ({
  ...payment,
  __typename: 'AutoPayment',
  nextPostDates: ({ numNextDates }: { numNextDates: number }) =>
    payment.nextPostDates.slice(0, numNextDates),
  paymentMethod: paymentMethod(payment.paymentMethodId, context),
});

const scheduledPayment = (payment: ScheduledPayment & { id: string }, context: Context) => ({
  ...payment,
  __typename: 'Payment',
  paymentMethod: paymentMethod(payment.paymentMethodId, context),
});
