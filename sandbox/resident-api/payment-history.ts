import type { LedgerEntry } from '../seed/payment-history.ts';
import { problem, type Context } from './context.ts';

const list = (entries: Record<string, LedgerEntry> = {}) =>
  Object.entries(entries).map(([id, entry]) => ({ id, ...entry }));

export const paymentHistory = {
  tenantLedger({ residencyId }: { residencyId: string }, { state }: Context) {
    const books = state.books[residencyId];
    if (!books) return problem('Nothing is paid for this home here.');
    return {
      __typename: 'TenantLedger',
      payments: list(books.ledger?.payments),
      charges: list(books.ledger?.charges),
    };
  },
};
