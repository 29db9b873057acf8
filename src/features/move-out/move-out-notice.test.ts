import { emptyMoveOutForm, type MoveOutForm } from './move-out-form-schema';
import { writeNotice, type MoveOutNotice } from './move-out-notice';

/** Where each answer is sent. Those without a place only lead to others. */
const places: Record<keyof MoveOutForm, keyof MoveOutNotice | undefined> = {
  moveOutDate: 'desiredMoveOutDate',
  moveOutReason: 'moveOutReason',
  forwardingAddress: 'forwardingAddress',
  newBankAccount: undefined,
  sdrBankAccountId: 'sdrBankAccountId',
  sdrBankAccountLast4: undefined,
  isSdrBankAccountNew: 'existingAccount',
};

test('No answer is lost on the way to the manager', () => {
  const forwardingAddress = {
    address1: '18 Quay Street',
    address2: 'Flat 4',
    city: 'Port Alder',
    state: 'OR',
    postalCode: '97001',
    country: 'US',
  };
  const notice = writeNotice(
    {
      ...emptyMoveOutForm(new Date(2027, 6, 1)),
      moveOutReason: 'A new job',
      forwardingAddress,
      sdrBankAccountId: 'account-1',
      isSdrBankAccountNew: true,
    },
    { hasDetails: true },
  );
  expect(Object.keys(notice).sort()).toEqual(Object.values(places).filter(Boolean).sort());
  expect(notice).toMatchObject({
    desiredMoveOutDate: '2027-07-01T12:00:00.000Z',
    moveOutReason: 'A new job',
    forwardingAddress,
    sdrBankAccountId: 'account-1',
    existingAccount: true,
  });
});
