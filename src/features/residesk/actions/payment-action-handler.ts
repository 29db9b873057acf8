import type { ActionHandler } from './portal-action';

/** The portal's pay button for the phone's wallet, which the app doesn't offer. The page takes a card. */
export const paymentActionHandler: ActionHandler = async (action) =>
  action.type === 'WALLET_PAYMENT' &&
  ((replyToPage) =>
    replyToPage({ type: 'WALLET_PAYMENT_RESULT', payload: { status: 'unavailable' } }));
