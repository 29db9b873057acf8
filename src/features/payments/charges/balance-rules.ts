import { readDate } from '@/shared/localization/read-date';
import type { Money } from '@/shared/money/money';
import type { UpcomingPayment } from '../upcoming/upcoming-payments';
import type { OpenChargeBalance } from './open-charge-balance';

type BalanceStatus = 'pastDue' | 'dueSoon' | 'allSet';

export function getBalanceStatus({
  totalAmount,
  hasPastDueCharges,
}: Pick<OpenChargeBalance, 'totalAmount' | 'hasPastDueCharges'>): BalanceStatus {
  if (totalAmount.value <= 0) return 'allSet';
  return hasPastDueCharges ? 'pastDue' : 'dueSoon';
}

/** The charges as they are read: while nothing is late, the next one first. */
export const listCharges = (balance: OpenChargeBalance): OpenChargeBalance['openCharges'] =>
  getBalanceStatus(balance) === 'dueSoon'
    ? [...balance.openCharges].sort((one, other) =>
        one.dueOn === other.dueOn ? 0 : one.dueOn < other.dueOn ? -1 : 1,
      )
    : balance.openCharges;

/** The day by which a balance is due, or was. The server may leave it out. */
export function findBalanceDay(balance: OpenChargeBalance): string | null | undefined {
  const status = getBalanceStatus(balance);
  if (status === 'allSet') return undefined;
  return status === 'pastDue' ? balance.pastDueDate : listCharges(balance)[0]?.dueOn;
}

/** What the resident has paid ahead, as long as nothing is due. */
export function findCredit({
  totalAmount,
  totalCreditAndPrepayAmount: credit,
}: Pick<OpenChargeBalance, 'totalAmount' | 'totalCreditAndPrepayAmount'>): Money | undefined {
  return credit && credit.value !== 0 && totalAmount.value <= 0 ? credit : undefined;
}

/** When a payment leaves the account. The server may leave it out. */
export const findPaymentDay = (payment: UpcomingPayment): Date | undefined =>
  readDate(
    payment.__typename === 'AutoPayment'
      ? payment.nextPostDates[0]
      : payment.scheduledTransactionDate,
  );
