import { sheetId, type Sheets } from 'design-system';
import { SimpleInfoActionSheet } from './wizard/simple-info-action-sheet';

/** Explains a word: both texts come translated. */
export const SimpleInfoActionSheetName = sheetId<{ headerText: string; bodyText: string }>(
  'ri-simple-info',
);

export const purchaseSheets: Sheets = { [SimpleInfoActionSheetName]: () => SimpleInfoActionSheet };
