/*
 * Lists the resident's payment methods and moves them in or out of the wallet. One flag,
 * `oneTimeUse`, decides: the list leaves out methods that have it set, and clearing it brings them
 * back.
 */
import { problem, type Context } from './context.ts';

type Change = { input: { id: string; oneTimeUse: boolean } };

export const wallet = {
  paymentMethods: (_args: unknown, { state }: Context) => ({
    __typename: 'PaymentMethods',
    paymentMethods: Object.entries(state.paymentMethods)
      .filter(([, { oneTimeUse }]) => !oneTimeUse)
      .map(([id, method]) => ({ id, ...method })),
  }),

  /** One that has left the wallet stays known: autopays go on with it. */
  updatePaymentMethod({ input: { id, oneTimeUse } }: Change, { state }: Context) {
    const method = state.paymentMethods[id];
    // Digital methods are refused as if unknown.
    if (!method || method.__typename === 'DigitalPaymentMethodType') {
      return problem('There is no such payment method.', 'PaymentsDomainProblem');
    }
    method.oneTimeUse = oneTimeUse;
    return { id, ...method };
  },
};
