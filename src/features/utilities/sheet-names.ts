import { sheetId } from 'design-system';

export const AccountConfirmationHelpSheetName = sheetId('account-confirmation-help-sheet');
export const FindAccountNumberHelpSheetName = sheetId('find-account-number-help-sheet');
export const UtilitiesNotFoundHelpSheetName = sheetId('utilities-not-found-help-sheet');
