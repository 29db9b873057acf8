import type { Coverage } from '../seed/renters-insurance-purchase.ts';

const day = 24 * 60 * 60 * 1000;
const dayIn = (days: number) => new Date(Date.now() + days * day).toLocaleDateString('sv');

type Product = {
  coveragePackages: (typeof packages)[number][];
  /** In how many days a policy can start first and last. */
  startsIn: [number, number];
  roommatesCountMax: number;
};

const coverages = (liability: string, contents: string, ...addOns: Coverage[]): Coverage[] => [
  { name: 'liability', amount: liability },
  { name: 'contents', amount: contents },
  { name: 'water_backup', type: 'disabled' },
  ...addOns,
];

const deductibles = { allOtherPerils: '500.00', theft: '500.00', windOrHail: '1000.00' };

const packages = [
  {
    name: 'WardellaBasic',
    badge: '',
    coverageList: coverages('100000.00', '15000.00'),
    lossOfUse: 0.2,
    ...deductibles,
  },
  {
    name: 'WardellaPlus',
    badge: 'Most popular',
    coverageList: coverages('100000.00', '25000.00'),
    lossOfUse: 0.2,
    ...deductibles,
  },
  {
    name: 'WardellaLite',
    badge: '',
    coverageList: coverages('100000.00', '10000.00'),
    lossOfUse: 0.2,
    ...deductibles,
  },
];

/** What can be bought, by the state's code. */
const products: Record<string, Product> = {
  OR: { coveragePackages: packages, startsIn: [0, 60], roommatesCountMax: 7 },
  WA: { coveragePackages: packages.slice(0, 2), startsIn: [1, 30], roommatesCountMax: 2 },
};

/** Undefined where nothing is sold. */
export function productOf(state = '') {
  const product = products[state];
  if (!product) return undefined;
  const { coveragePackages, startsIn, roommatesCountMax } = product;
  return {
    id: state,
    coveragePackages: coveragePackages.map((item) => ({ id: `${state}-${item.name}`, ...item })),
    earliestStartDate: dayIn(startsIn[0]),
    latestStartDate: dayIn(startsIn[1]),
    roommatesCountMax,
  };
}
