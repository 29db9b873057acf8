import { sheetId, type Sheets } from 'design-system';
import { PaymentSummaryActionSheet } from './payment/payment-summary-action-sheet';
import { SimpleInfoActionSheet } from './wizard/simple-info-action-sheet';

/** Explains a word: both texts come translated. */
export const SimpleInfoActionSheetName = sheetId<{ headerText: string; bodyText: string }>(
  'ri-simple-info',
);

/** Explains the amount that is due today, which comes as text. */
export const PaymentSummaryActionSheetName = sheetId<{ dueTodayAmount: string }>(
  'ri-payment-summary',
);

export const purchaseSheets: Sheets = {
  [SimpleInfoActionSheetName]: () => SimpleInfoActionSheet,
  [PaymentSummaryActionSheetName]: () => PaymentSummaryActionSheet,
};
