import type { ResidentName } from './resident-names.ts';
import { homes } from './homes.ts';

export type MoveOutState = {
  /** By residency. */
  moveOutSettings: Record<string, { onlineNoticeToVacateAllowed: boolean; eSdrEligible: boolean }>;
  /** The payment method that a deposit can be returned to. */
  sdrPaymentMethodId?: string;
  /** One a home: the last one that was given. */
  moveOutNotices: Record<string, MoveOutNotice>;
  /** What residents have entered for the return of their deposit, by payment method. */
  bankAccounts: Record<string, BankAccount>;
};

export type MoveOutNotice = {
  desiredMoveOutDate?: string;
  moveOutReason?: string;
  forwardingAddress?: Record<string, string>;
  sdrBankAccountId?: string;
  existingAccount?: boolean;
};

export type BankAccount = {
  accountNumber: string;
  routingNumber: string;
  firstName?: string;
  lastName?: string;
  companyName?: string;
};

export const seedMoveOut = (name: ResidentName): MoveOutState => ({
  moveOutSettings: Object.fromEntries(
    homes(name).map(({ id, category }) => [
      `residency-${id}`,
      {
        onlineNoticeToVacateAllowed: category === 'Hearthlane',
        // The others get their deposit by check.
        eSdrEligible: id === 'living-in',
      },
    ]),
  ),
  ...(name === 'Living in' && { sdrPaymentMethodId: 'method-checking' }),
  moveOutNotices: {},
  bankAccounts: {},
});
