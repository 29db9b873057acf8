/*
 * Gives the gallery's sheets their ids and maps each id to its component.
 */
import { sheetId, type Sheets } from 'design-system';
import { FormSheet } from './form-sheet';
import { HelpSheet } from './help-sheet';
import { LongSheet } from './long-sheet';

export const HelpSheetName = sheetId('gallery-help');
/**
 * Opened with the number of rules, it can answer only 'agreed'.
 */
export const LongSheetName = sheetId<{ rules: number }, 'agreed'>('gallery-long');
export const FormSheetName = sheetId<undefined, string>('gallery-form');

export const gallerySheets: Sheets = {
  [FormSheetName]: () => FormSheet,
  [HelpSheetName]: () => HelpSheet,
  [LongSheetName]: () => LongSheet,
};
