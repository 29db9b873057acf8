/**
 * Everything that residents send. `src/start-up/lost-answers.test.ts` shows for each kind what becomes of it
 * when its answer is lost, and doesn't compile while one is missing there.
 */
export type SendingName =
  | 'canopy-connect'
  | 'concierge-call'
  | 'concierge-call-acknowledgement'
  | 'concierge-consent'
  | 'cancel-scheduled-payment'
  | 'delete-autopayment'
  | 'emergency-contact'
  | 'measure-one'
  | 'mailing-address'
  | 'maintenance-cancellation'
  | 'maintenance-request'
  | 'message'
  | 'move-out-notice'
  | 'new-vehicle'
  | 'onboarding-hand-over'
  | 'onboarding-status'
  | 'phone-number'
  | 'remove-payment-method'
  | 'renters-insurance-bind'
  | 'renters-insurance-buy-flow'
  | 'tpi-upload'
  | 'utility'
  | 'vehicle';
