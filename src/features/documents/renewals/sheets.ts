import { sheetId, type Sheets } from 'design-system';
import { RenewalNotificationSheet } from './renewal-notification-sheet';
import { RenewalOffersSheet } from './renewal-offers-sheet';

export const RenewalNotificationSheetName = sheetId<undefined, 'view'>('renewal-notification');
export const RenewalOffersSheetName = sheetId<undefined, 'signed' | 'move out'>('renewal-offers');

export const renewalSheets: Sheets = {
  [RenewalNotificationSheetName]: () => RenewalNotificationSheet,
  [RenewalOffersSheetName]: () => RenewalOffersSheet,
};
