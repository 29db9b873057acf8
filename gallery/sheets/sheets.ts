import { sheetId, type Sheets } from 'design-system';
import { HelpSheet } from './help-sheet';
import { LongSheet } from './long-sheet';

export const HelpSheetName = sheetId('gallery-help');
export const LongSheetName = sheetId<{ rules: number }, 'agreed'>('gallery-long');

export const gallerySheets: Sheets = {
  [HelpSheetName]: () => HelpSheet,
  [LongSheetName]: () => LongSheet,
};
