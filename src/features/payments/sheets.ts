import { sheetId, type Sheets } from 'design-system';
import type { Removal } from './removal/removal';
import { UpcomingPaymentDetailsSheet } from './scheduled/upcoming-payment-details-sheet';
import type { UpcomingPayment } from './upcoming/upcoming-payments';
import { PaymentMethodDeletionSheet } from './wallet/payment-method-deletion-sheet';
import type { RemovablePaymentMethod } from './wallet/payment-methods';

type Opened = Pick<Removal, 'residencyId' | 'afterDelete'>;

export const UpcomingPaymentDetailsSheetName = sheetId<Opened & { payment: UpcomingPayment }>(
  'upcoming-payment-details',
);
export const PaymentMethodDeletionSheetName = sheetId<
  Opened & { paymentMethod: RemovablePaymentMethod }
>('remove-payment-method');

export const paymentsSheets: Sheets = {
  [UpcomingPaymentDetailsSheetName]: () => UpcomingPaymentDetailsSheet,
  [PaymentMethodDeletionSheetName]: () => PaymentMethodDeletionSheet,
};
