import { sheetId, type Sheets } from 'design-system';
import { RenewalNotificationSheet } from './renewal-notification-sheet';
import { RenewalOffersSheet } from './renewal-offers-sheet';
import type { RenewalOffer } from './use-pending-renewals';

type Offers = { renewalDocuments: RenewalOffer[] };

export const RenewalNotificationSheetName = sheetId<Offers, 'view'>('renewal-notification');
export const RenewalOffersSheetName = sheetId<Offers, 'signed' | 'move out'>('renewal-offers');

export const renewalSheets: Sheets = {
  [RenewalNotificationSheetName]: () => RenewalNotificationSheet,
  [RenewalOffersSheetName]: () => RenewalOffersSheet,
};
