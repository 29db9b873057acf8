import { Money } from '@/shared/money/money';
import type { Coverage, CoveragePackage, Quote } from '../offer-schemas';
import {
  getInstallmentAmountDelta,
  isSameCoverageList,
  rejectCoveragesMatching,
  selectCoverageMatching,
  selectPackageWithCoverage,
  selectPackageWithCoverages,
  selectPackageWithoutCoverage,
  selectQuoteWithCoverages,
} from './coverage-selectors';

const contents = (amount: number): Coverage => ({ name: 'contents', amount: new Money(amount) });
const water = (type: Coverage['type']): Coverage => ({ name: 'water_backup', type, amount: null });
const quake: Coverage = { name: 'earthquake', type: 'disabled' };

const offer = (name: string, ...coverageList: Coverage[]) =>
  ({ name, coverageList }) as CoveragePackage;
const small = offer('small', contents(10_000), water('disabled'));
const quakeproof = offer('quakeproof', contents(25_000), water('max'), quake);
const large = offer('large', contents(25_000), water('max'));
const packages = [small, quakeproof, large];

test.each<[string, () => CoveragePackage, string]>([
  [
    'a list of equal length before a longer one',
    () => selectPackageWithCoverages(packages, large.coverageList),
    'large',
  ],
  [
    'a longer one where there is no other',
    () => selectPackageWithCoverages(packages, [contents(25_000)]),
    'quakeproof',
  ],
  ['the first for no coverages at all', () => selectPackageWithCoverages(packages, []), 'small'],
  [
    'one with a coverage, whatever its amount',
    () => selectPackageWithCoverage(packages, { name: 'water_backup', type: 'max' }),
    'quakeproof',
  ],
  [
    'one without a coverage: also one that is off counts as held',
    () => selectPackageWithoutCoverage([quakeproof, large], { name: 'earthquake' }),
    'large',
  ],
])('a package is found: %s', (_, select, name) => {
  expect(select().name).toBe(name);
});

test('coverages are compared by amount and place; null is the same as nothing', () => {
  const asSent = [{ ...contents(25_000), type: null }, water('max')];
  expect(isSameCoverageList(asSent, large.coverageList)).toBe(true);
  expect(isSameCoverageList([...asSent].reverse(), large.coverageList)).toBe(false);
  expect(isSameCoverageList(asSent, quakeproof.coverageList)).toBe(false);
  expect(selectPackageWithCoverages(packages, asSent).name).toBe('large');
  expect(rejectCoveragesMatching(quakeproof.coverageList, { name: 'contents' })).toEqual([
    water('max'),
    quake,
  ]);
});

test('what isn’t there fails by name', () => {
  const swapped = [water('max'), contents(25_000)];
  expect(() => selectPackageWithCoverages(packages, swapped)).toThrow(
    '[Quillmaster] Could not select package with coverages.',
  );
  expect(() => selectQuoteWithCoverages([], [])).toThrow('Quote with coverages not found.');
  expect(() => selectCoverageMatching([], { name: 'liability' })).toThrow('coverage matching.');
});

test('an add-on costs the same whichever price comes first', () => {
  const [one, other] = [12.3, 14.05].map((amount) => ({ installmentAmount: new Money(amount) }));
  const [cheap, dear] = [one as Quote, other as Quote];
  expect(getInstallmentAmountDelta(cheap, dear).value).toBe(1.75);
  expect(getInstallmentAmountDelta(dear, cheap).value).toBe(1.75);
});
