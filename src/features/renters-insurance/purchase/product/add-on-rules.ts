import type { Coverage, CoveragePackage } from '../offer-schemas';
import {
  isSameCoverageList,
  selectPackageWithCoverage,
  selectPackageWithoutCoverage,
} from './coverage-selectors';

// An add-on is switched by choosing another package. Each function takes the packages that differ from the
// chosen one only in that add-on, and gives undefined when there is nothing to choose.

export type AddOn = { on: CoveragePackage; off: CoveragePackage };
type Packages = readonly CoveragePackage[];

/** Off is a package without any entry of that name. */
export const findAddOn = (packages: Packages, name: string): AddOn | undefined =>
  packages.length === 2
    ? {
        on: selectPackageWithCoverage(packages, { name }),
        off: selectPackageWithoutCoverage(packages, { name }),
      }
    : undefined;

/** The same where an entry may also say that the add-on is off. */
export function findAddOnByType(packages: Packages, name: string): AddOn | undefined {
  if (packages.length !== 2) return undefined;
  const isOn = ({ coverageList }: CoveragePackage) =>
    coverageList.some((coverage) => coverage.name === name && coverage.type !== 'disabled');
  const on = packages.find(isOn);
  const off = packages.find((item) => !isOn(item));
  return on && off && { on, off };
}

type WaterBackup = AddOn & {
  /** Only where there is more than one. */
  levels?: { default: CoveragePackage; max: CoveragePackage };
};

/** Ticking it chooses the default level. When "max" is chosen already, the price shown is that of "max". */
export function findWaterBackup(
  packages: Packages,
  chosen: readonly Coverage[],
): WaterBackup | undefined {
  if (packages.length !== 2 && packages.length !== 3) return undefined;
  const withType = (type: Coverage['type']) =>
    selectPackageWithCoverage(packages, { name: 'water_backup', type });
  const [on, off] = [withType('default'), withType('disabled')];
  if (packages.length === 2) return { on, off };
  const max = withType('max');
  const isMax = isSameCoverageList(max.coverageList, chosen);
  return { on: isMax ? max : on, off, levels: { default: on, max } };
}

/** The names of their texts, in the order in which they are offered. */
export const addOnTexts = {
  earthquake: 'earthquakeCoverage',
  water_backup: 'waterBackupCoverage',
  pet_damage: 'petDamageCoverage',
} as const;

export const isAddOn = (name: string): name is keyof typeof addOnTexts => name in addOnTexts;

const basicCoverages = ['contents', 'hurricane', 'liability'];

/** What a policy covers beside what each one does. */
export const selectAddOns = (coverages: readonly Coverage[]) =>
  coverages.filter(({ name, type }) => type !== 'disabled' && !basicCoverages.includes(name));
