import type { Sheets } from 'design-system';
import {
  AccountConfirmationHelpSheetName,
  FindAccountNumberHelpSheetName,
  UtilitiesNotFoundHelpSheetName,
} from './sheet-names';
import {
  AccountConfirmationHelpSheet,
  FindAccountNumberHelpSheet,
  UtilitiesNotFoundHelpSheet,
} from './utility-help-sheets';

export const utilitiesSheets: Sheets = {
  [AccountConfirmationHelpSheetName]: () => AccountConfirmationHelpSheet,
  [FindAccountNumberHelpSheetName]: () => FindAccountNumberHelpSheet,
  [UtilitiesNotFoundHelpSheetName]: () => UtilitiesNotFoundHelpSheet,
};
