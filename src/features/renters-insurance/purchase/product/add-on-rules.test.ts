import type { Coverage, CoveragePackage } from '../offer-schemas';
import { findAddOn, findAddOnByType, findWaterBackup } from './add-on-rules';

const offer = (name: string, ...coverageList: Coverage[]) =>
  ({ name, coverageList }) as CoveragePackage;
const quake = (type?: Coverage['type']): Coverage => ({ name: 'earthquake', type });
const water = (type: Coverage['type']): Coverage => ({ name: 'water_backup', type });

const without = offer('without');
const withQuake = offer('with', quake());
const disabled = offer('disabled', quake('disabled'));

const failure = 'RentersInsuranceError: [Quillmaster] Could not select package without coverage.';

test.each([
  ['there or not', [without, withQuake], ['with', 'without'], ['with', 'without']],
  ['named, but off', [disabled, withQuake], failure, ['with', 'disabled']],
  ['off in both ways', [without, disabled], ['disabled', 'without'], undefined],
  ['of two levels', [without, withQuake, offer('more', quake('max'))], undefined, undefined],
  ['no choice', [withQuake], undefined, undefined],
])('an add-on %s', (_case, packages, inWizard, inSingleStep) => {
  const names = (find: typeof findAddOn) => {
    try {
      const addOn = find(packages, 'earthquake');
      return addOn && [addOn.on.name, addOn.off.name];
    } catch (error) {
      return String(error);
    }
  };
  expect(names(findAddOn)).toEqual(inWizard);
  expect(names(findAddOnByType)).toEqual(inSingleStep);
});

const off = offer('off', water('disabled'));
const fixed = offer('fixed', water('default'));
const max = offer('max', water('max'));

test.each([
  ['off', [off, fixed, max], off, 'fixed', true],
  ['at its first level', [max, fixed, off], fixed, 'fixed', true],
  ['at its highest', [off, fixed, max], max, 'max', true],
  ['the only one', [off, fixed], fixed, 'fixed', false],
])('water backup that is %s', (_case, packages, { coverageList }, on, hasLevels) => {
  const found = findWaterBackup(packages, coverageList);
  expect(found).toMatchObject({ on: { name: on }, off });
  expect(found?.levels !== undefined).toBe(hasLevels);
});

test('water backup of which a level is missing fails by name', () => {
  expect(findWaterBackup([off], [])).toBeUndefined();
  expect(() => findWaterBackup([off, max], [])).toThrow('Could not select package with coverage.');
});
