import { z } from 'zod';
import { emptyAddress, needsState } from '@/shared/localization/countries';
import { i18n } from '@/shared/localization/i18n';
import { isValidRoutingNumber } from './is-valid-routing-number';

type Fault = 'required' | 'long' | 'short' | 'invalid' | 'accountNumberMismatch';

/** The text is looked up when the error shows, so it follows the phone's language. */
const fault = (name: Fault) => ({ error: () => i18n.t(`contact:moveOut.validations.${name}`) });

const text = z.string().trim();
const filled = text.min(1, fault('required'));
/** As banks print them, in groups: "0012 3456-78". */
const number = z
  .string()
  .overwrite((typed) => typed.replace(/[\s\-\u2010-\u2015]/g, ''))
  .min(1, fault('required'));
const accountNumber = number.min(4, fault('short'));

const forwardingAddress = z
  .object({
    address1: filled,
    address2: text,
    city: filled,
    state: text,
    postalCode: filled,
    country: filled,
  })
  .refine(({ country, state }) => state || !needsState(country), {
    ...fault('required'),
    path: ['state'],
  });

const holderNames = {
  Personal: { firstName: 30, lastName: 30 },
  Business: { companyName: 50 },
};

const newBankAccount = z
  .object({
    ownershipType: z.enum(['Personal', 'Business']),
    accountType: z.enum(['Checking', 'Savings']),
    routingNumber: number.refine(isValidRoutingNumber, fault('invalid')),
    accountNumber,
    accountNumberConfirmation: accountNumber,
    firstName: text,
    lastName: text,
    companyName: text,
  })
  .refine((account) => account.accountNumber === account.accountNumberConfirmation, {
    ...fault('accountNumberMismatch'),
    path: ['accountNumberConfirmation'],
  })
  .superRefine((account, { addIssue }) => {
    for (const [name, longest] of Object.entries(holderNames[account.ownershipType])) {
      const { length } = account[name as 'firstName'];
      if (length > 0 && length <= longest) continue;
      const message = fault(length ? 'long' : 'required').error();
      addIssue({ code: 'custom', path: [name], message });
    }
  });

/** All answers of the request. Each step checks its own. */
export const MoveOutFormSchema = z.object({
  moveOutDate: z.date(fault('required')),
  moveOutReason: filled,
  forwardingAddress,
  newBankAccount,
  /** The account that the deposit is returned to. */
  sdrBankAccountId: z.string(),
  sdrBankAccountLast4: z.string(),
  /** The account was entered for this request, not saved before. */
  isSdrBankAccountNew: z.boolean(),
});

export type MoveOutForm = z.input<typeof MoveOutFormSchema>;
export type NewBankAccountValues = MoveOutForm['newBankAccount'];

export const emptyMoveOutForm = (today: Date): MoveOutForm => ({
  moveOutDate: today,
  moveOutReason: '',
  forwardingAddress: emptyAddress,
  newBankAccount: {
    ownershipType: 'Personal',
    accountType: 'Checking',
    routingNumber: '',
    accountNumber: '',
    accountNumberConfirmation: '',
    firstName: '',
    lastName: '',
    companyName: '',
  },
  sdrBankAccountId: '',
  sdrBankAccountLast4: '',
  isSdrBankAccountNew: false,
});
