import { randomUUID } from 'node:crypto';
import type { BankAccount, MoveOutNotice } from '../seed/move-out.ts';
import { decryptAccountNumber } from './account-encryption.ts';
import { problem, type Context } from './context.ts';

type OfResidency = { residencyId: string };

type NewAccount = Omit<BankAccount, 'accountNumber'> & {
  encryptedAccountNumber: string;
  accountNumberLast4: string;
  accountType: 'Checking' | 'Savings';
  oneTimeUse: boolean;
};

export const moveOut = {
  moveOutEligibilitySettings({ residencyId }: OfResidency, { state }: Context) {
    const settings = state.moveOutSettings[residencyId];
    if (!settings) return problem('There is no such residency.');
    return {
      __typename: 'MoveOutEligibilitySettings',
      id: `move-out-settings-${residencyId}`,
      ...settings,
    };
  },

  sdrEligiblePaymentMethod(_: unknown, { state }: Context) {
    const id = state.sdrPaymentMethodId;
    const method = id && state.paymentMethods[id];
    return method && !method.oneTimeUse ? { id, ...method } : null;
  },

  createBankAccountPaymentMethod({ input }: { input: NewAccount }, { state }: Context) {
    const { encryptedAccountNumber, accountNumberLast4, accountType, oneTimeUse } = input;
    const { routingNumber, firstName, lastName, companyName } = input;
    const accountNumber = decryptAccountNumber(encryptedAccountNumber);
    if (accountNumber.slice(-4) !== accountNumberLast4) {
      return problem('The last four digits differ.', 'InvalidRecordProblem');
    }
    const id = `method-${randomUUID()}`;
    state.bankAccounts[id] = { accountNumber, routingNumber, firstName, lastName, companyName };
    state.paymentMethods[id] = {
      __typename: 'BankAccountPaymentMethodType',
      accountNumberLast4,
      accountType,
      personalAccount: !companyName,
      oneTimeUse,
    };
    return { id, ...state.paymentMethods[id] };
  },

  submitMoveOutNotice(
    { input }: { input: OfResidency & { moveOutNotice: MoveOutNotice } },
    { state }: Context,
  ) {
    const { residencyId, moveOutNotice } = input;
    if (!state.moveOutSettings[residencyId]?.onlineNoticeToVacateAllowed) {
      return problem('Please give your notice in writing.');
    }
    state.moveOutNotices[residencyId] = moveOutNotice;
    return { __typename: 'MoveOutNoticeResult', success: true };
  },
};
