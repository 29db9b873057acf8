import type { ResidentName } from './resident-names.ts';
import { homes, type Home } from './homes.ts';

export type MoveInChargesState = {
  /** What is to be paid before each home is moved into, by its residency's id. */
  moveInCharges: Record<string, MoveInCharges>;
};

export type MoveInCharges = {
  /** The deposit and the first rent, as the API sends amounts. */
  deposit: string;
  rent: string;
  isPaid: boolean;
  /** Without paying, nobody gets the keys. */
  gatingActive: boolean;
  /** When the office has them ready, in milliseconds: a moment after they were first asked for. */
  readyAt?: number;
  dueOn: string;
  /** Where a partner stands in for the deposit: the path of their script. */
  partnerScript?: string;
};

const charges: Record<string, Partial<MoveInCharges>> = {
  'moving-in': { gatingActive: false, partnerScript: '/obligo/sdk.js' },
  'moving-today': { isPaid: true },
  'moving-done': { isPaid: true },
};

const fiveDays = 5 * 24 * 60 * 60 * 1000;

export const seedMoveInCharges = (name: ResidentName, now: Date): MoveInChargesState => ({
  moveInCharges: Object.fromEntries(
    homes(name)
      .filter(({ category }) => category === 'Onboarding')
      .map((home) => [`residency-${home.id}`, chargesOf(home, now)]),
  ),
});

const chargesOf = ({ id }: Home, now: Date): MoveInCharges => ({
  deposit: '1500.00',
  rent: '1840.00',
  isPaid: false,
  gatingActive: true,
  dueOn: new Date(now.getTime() + fiveDays).toISOString().slice(0, 10),
  ...charges[id],
});
