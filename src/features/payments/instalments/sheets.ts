import { sheetId, type Sheets } from 'design-system';
import { BestEggUnavailableSheet } from './best-egg-unavailable-sheet';

export const BestEggUnavailableSheetName = sheetId<object>('bestegg-unavailable');

export const instalmentsSheets: Sheets = {
  [BestEggUnavailableSheetName]: () => BestEggUnavailableSheet,
};
