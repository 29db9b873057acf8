import { Money } from '@/shared/money/money';
import type { Coverage, CoveragePackage } from '../offer-schemas';
import { summarizePolicy, writePropertyLimits } from './package-facts';

const offer = (contents: number, lossOfUse: number, ...others: Coverage[]) =>
  ({
    coverageList: [
      { name: 'liability', amount: new Money(100_000) },
      { name: 'contents', amount: new Money(contents) },
      ...others,
    ],
    lossOfUse,
    allOtherPerils: new Money(500),
    theft: new Money(0),
    windOrHail: new Money(1000),
  }) as CoveragePackage;

test.each([
  [20_000, 0.3, '20K', '6K'],
  [15_500, 0.2, '16K', '3.1K'],
  [12_500, 0.3, '13K', '3.8K'],
  [1_500_000, 0.2, '1,500K', '300K'],
])('a tile for $%d, of which %d for another roof', (amount, factor, contents, lossOfUse) => {
  expect(writePropertyLimits(offer(amount, factor))).toEqual({ contents, lossOfUse });
});

test.each([
  [15_000, [{ name: 'hurricane' }], [500], []],
  [40_000, [{ name: 'hurricane' }, { name: 'pet_damage' }], [800], ['pet_damage']],
  [
    40_000,
    [{ name: 'water_backup', type: 'disabled' as const }, { name: 'earthquake' }],
    [],
    ['earthquake'],
  ],
])('a policy for $%d with %j', (contents, others, hurricane, endorsements) => {
  const item = offer(contents, 0.3, ...others);
  const summary = summarizePolicy(item, item.coverageList);
  expect(summary).toMatchObject({ endorsements, lossOfUse: { value: contents * 0.3 } });
  expect(summary.deductibles.map(({ amount }) => amount.value)).toEqual([500, 1000, ...hurricane]);
});
