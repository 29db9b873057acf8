/*
 * Gives each help sheet an id and maps the ids to their components. Callers open a sheet by id,
 * and the id's type also fixes its payload. The sheet components import only types from here,
 * which keeps the imports from forming a cycle at runtime.
 */
import { sheetId, type Sheets } from 'design-system';
import type { OccupancyCoverage } from '../use-occupancy-coverage';
import { HelpActionSheet, MakeAClaimHelpActionSheet } from './help-action-sheet';
import { LicenseInfoActionSheet } from './license-info-action-sheet';
import { OccupancyCoverageActionSheet } from './occupancy-coverage-action-sheet';

export const HelpActionSheetName = sheetId('ri-help');
export const LicenseInfoActionSheetName = sheetId('ri-license-info');
export const HelpActionSheetMakeAClaimName = sheetId('ri-make-a-claim-help');

/** What the sheet says of a household: all of it stands in the occupancy coverage. */
export type HouseholdCoverage = Partial<OccupancyCoverage> &
  Pick<OccupancyCoverage, 'uncoveredTenantNames'>;
export const OccupancyCoverageActionSheetName = sheetId<HouseholdCoverage | undefined>(
  'ri-occupancy-coverage',
);

/**
 * An id needs its entry here to lead to a component.
 */
export const helpSheets: Sheets = {
  [HelpActionSheetName]: () => HelpActionSheet,
  [LicenseInfoActionSheetName]: () => LicenseInfoActionSheet,
  [HelpActionSheetMakeAClaimName]: () => MakeAClaimHelpActionSheet,
  [OccupancyCoverageActionSheetName]: () => OccupancyCoverageActionSheet,
};
