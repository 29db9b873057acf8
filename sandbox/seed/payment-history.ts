import { dateIn } from './residency.ts';

/** What was charged and paid in a home. */
export type Ledger = {
  payments: Record<string, LedgerEntry>;
  charges: Record<string, LedgerEntry>;
};

export type LedgerEntry = {
  date: string;
  description: string;
  amount: string;
  paymentMethod?: string;
  paidBy?: string;
  paidByUser?: boolean;
};

const MONTHS = 24;

/** Two years of rent, the latest first. Every third month a flatmate has paid. */
export function seedLedger(now: Date): Ledger {
  const ledger: Ledger = { payments: {}, charges: {} };
  for (let month = 0; month < MONTHS; month += 1) {
    const day = -24 - 30 * month;
    const byFlatmate = month % 3 === 1;
    // Charges and payments are counted apart, from the same number.
    ledger.payments[`entry-${month}`] = {
      date: `${dateIn(day, now)}T16:20:00-08:00`,
      description: 'Online payment',
      amount: '1935.00',
      paidBy: byFlatmate ? 'Robin Okafor' : 'Daniel Reyes',
      paidByUser: !byFlatmate,
      paymentMethod: month % 4 === 3 ? '' : 'Visa •4242',
    };
    ledger.charges[`entry-${month}`] = {
      date: dateIn(day - 4, now),
      description: 'Rent',
      amount: '1840.00',
    };
    ledger.charges[`parking-${month}`] = {
      date: dateIn(day - 4, now),
      description: 'Parking space 14',
      amount: '95.00',
    };
    if (month % 8 === 2) {
      ledger.charges[`credit-${month}`] = {
        date: dateIn(day - 9, now),
        description: 'Credit for the broken elevator',
        amount: '-50.00',
      };
    }
  }
  return ledger;
}
