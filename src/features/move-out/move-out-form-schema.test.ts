import { initializeLocalization } from '@/shared/localization/i18n';
import { en } from '../contact/texts/en';
import { es } from '../contact/texts/es';
import { emptyMoveOutForm, MoveOutFormSchema } from './move-out-form-schema';

beforeAll(() => initializeLocalization({ contact: { en: () => en, es: () => es } }));

const { forwardingAddress, newBankAccount } = MoveOutFormSchema.shape;
const empty = emptyMoveOutForm(new Date());
const address = { ...empty.forwardingAddress, address1: '1 Main St', city: 'X', postalCode: '1' };
const account = {
  ...empty.newBankAccount,
  // As banks print them.
  routingNumber: '1234 5678-0 ',
  accountNumber: ' 000 1\u20132 ',
  accountNumberConfirmation: '00012',
  firstName: 'A',
  lastName: 'B',
};

/** The first fault of each field. */
const faults = ({ error }: ReturnType<typeof newBankAccount.safeParse>) => {
  const issues = [...(error?.issues ?? [])].reverse();
  return Object.fromEntries(issues.map(({ path, message }) => [path.join('.'), message]));
};

it.each([
  [{ state: 'OR' }, {}],
  [{}, { state: 'Required' }],
  [{ country: 'FR' }, {}],
  [
    { country: 'CA', city: '  ' },
    { state: 'Required', city: 'Required' },
  ],
])('checks the forwarding address %j', (change, expected) => {
  const result = forwardingAddress.safeParse({ ...address, ...change });
  expect(faults(result as never)).toEqual(expected);
});

it.each([
  [{}, {}],
  [
    { routingNumber: '123456789', accountNumber: ' - ' },
    {
      routingNumber: 'Not a valid number',
      accountNumber: 'Required',
      accountNumberConfirmation: 'Account numbers do not match',
    },
  ],
  [{ routingNumber: '000000000' }, { routingNumber: 'Not a valid number' }],
  [
    { accountNumber: '123 ' },
    { accountNumber: 'Too short', accountNumberConfirmation: 'Account numbers do not match' },
  ],
  [
    { firstName: 'x'.repeat(31), lastName: ' ' },
    { firstName: 'Too long', lastName: 'Required' },
  ],
  [{ ownershipType: 'Business', firstName: '', companyName: 'x'.repeat(50) }, {}],
  [{ ownershipType: 'Business', companyName: 'x'.repeat(51) }, { companyName: 'Too long' }],
])('checks the bank account %j', (change, expected) => {
  expect(faults(newBankAccount.safeParse({ ...account, ...change }))).toEqual(expected);
});
