import type { Outcome } from '@/shared/outbox/sending';
import { signedInClient } from '@/shared/session/testing/signed-in-client';
import { testSandbox } from '../../../../sandbox/testing/test-sandbox';
import { cancelScheduledPayment } from './cancellation';

const sandbox = testSandbox();
const residencyId = 'residency-living-in';
const id = 'payment-parking';

it('takes a payment for called off only when it is neither scheduled nor being made', async () => {
  const { client } = await signedInClient(sandbox);
  const afterDelete = jest.fn();
  const removal = { id, residencyId, afterDelete };
  const api = { client, residencyId, inTime: { timeLimitMs: 5_000 } };
  const send = (isAgain = false): Promise<Outcome<unknown>> =>
    cancelScheduledPayment.send(removal, { ...api, isAgain });
  const setPending = (payment: { amount: string; createdAt: string } | null) =>
    sandbox.patchState('Living in', {
      books: { [residencyId]: { pendingPayments: { [id]: payment } } },
    });

  await sandbox.answer({ field: 'cancelScheduledPayment', answer: { none: 'after' }, times: 1 });
  expect(await send()).toMatchObject({ is: 'unknown' });

  await setPending({ amount: '95.00', createdAt: '2027-03-01T10:00:00Z' });
  expect(await send(true)).toMatchObject({ is: 'refused' });
  await setPending(null);
  // Without a try in doubt, a refusal is one.
  expect(await send()).toMatchObject({ is: 'refused' });
  expect(afterDelete).not.toHaveBeenCalled();
  expect(await send(true)).toMatchObject({ is: 'arrived' });
  expect(afterDelete).toHaveBeenCalledTimes(1);
});
