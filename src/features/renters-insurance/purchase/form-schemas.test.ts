/*
 * Checks the rules of the purchase form: the message for a wrong value, the tidying of typed text,
 * the start dates allowed, and how saved purchases, amounts and pairs of addresses are treated. In
 * the tables of faults a row changes at most one field of a valid `resident` or `home`, so a fault
 * can come only from that field. The allowed dates sit in the buy flow store, which the tests
 * share.
 */
import type { ZodType } from 'zod';
import { Money } from '@/shared/money/money';
import { initializeLocalization } from '@/shared/localization/i18n';
import { texts } from '@/start-up/texts';
import { useBuyFlowStore } from './buy-flow-store';
import { compareAddresses, compareCityStateZip } from './compare-addresses';
import {
  getAddressSchema,
  getBuyFlowSchema,
  getEffectiveDateSchema,
  getPolicyholderSchema,
} from './form-schemas';
import { MoneySchema } from './offer-schemas';
import { home } from './testing/maya';

beforeAll(() => initializeLocalization(texts));

const resident = {
  firstName: 'Maya',
  lastName: "O'Neil-St.",
  phoneNumber: '(503) 555-0142',
  emailAddress: 'maya@example.com',
};

/** What a form shows below a field. */
const firstFault = (schema: ZodType, value: unknown) =>
  schema.safeParse(value).error?.issues[0]?.message;

const specialChars = "Name can only include letters and the following special characters: ' . -";
/**
 * The digits are what counts: `503.555.0142` has ten and passes, while a leading +1 or the
 * extension 7 makes eleven.
 */
const tenDigits = 'Must be a valid 10-digit phone number';

// `×` stands among the accented letters in Unicode, so a plain range from À to ÿ would let it
// through. An apostrophe is allowed, but not at the start, and a space inside a name is refused
// although spaces around it are trimmed.
test.each([
  [{}, undefined],
  [{ firstName: '' }, "Can't be blank"],
  [{ firstName: 'Ana Maria' }, specialChars],
  [{ firstName: 'Zoë' }, undefined],
  [{ firstName: '×' }, specialChars],
  [{ firstName: "'Maya" }, 'Name must start with a letter'],
  [{ firstName: 'a'.repeat(100) }, undefined],
  [{ firstName: 'a'.repeat(101) }, 'May not be greater than 100 characters'],
  [{ lastName: 'a'.repeat(51) }, 'May not be greater than 50 characters'],
  [{ phoneNumber: '' }, "Can't be blank"],
  [{ phoneNumber: '503.555.0142' }, undefined],
  [{ phoneNumber: '+1 503 555 0142' }, tenDigits],
  [{ phoneNumber: '503 555 0142 x7' }, tenDigits],
  [{ emailAddress: 'maya@' }, 'Must be a valid email address'],
])('a policyholder with %j', (change, fault) => {
  expect(firstFault(getPolicyholderSchema(), { ...resident, ...change })).toBe(fault);
});

// A street of spaces counts as empty. The postal code isn't trimmed, so a leading space is a
// fault.
test.each([
  [{ address1: '  ' }, 'Please enter a valid address'],
  [{ city: '' }, 'Please enter a valid city'],
  [{ state: '' }, 'Please enter a valid state'],
  [{ postalCode: '97212-1234' }, 'Please enter a valid 5-digit postal code'],
  [{ postalCode: ' 97212' }, 'Please enter a valid 5-digit postal code'],
])('an address with %j', (change, fault) => {
  expect(firstFault(getAddressSchema(), { ...home, ...change })).toBe(fault);
});

test('what was typed comes out clean', () => {
  expect(getPolicyholderSchema().parse({ ...resident, firstName: ' Maya ' })).toEqual(resident);
  // Spaces at the ends go, and runs of them inside shrink to one: the unit comes out as 'Apt 3B'.
  const typed = { ...home, address1: '  2418   NE Alder Street ', address2: ' Apt  3B' };
  expect(getAddressSchema().parse(typed)).toEqual(home);
});

test('a policy starts on a day that the product allows, once that is known', () => {
  // Made before the dates are known and used again after they are set, so the schema has to read
  // the store at each check: '02/1' passes first and fails later.
  const schema = getEffectiveDateSchema();
  expect(firstFault(schema, '')).toBe('Please enter the coverage start date');
  expect(firstFault(schema, '02/1')).toBeUndefined();

  useBuyFlowStore.getState().setStartDates('2027-02-01', '2027-03-15');
  const outside = 'Must choose a date between 02/01/2027 and 03/15/2027';
  for (const day of ['2027-02-01', '2027-03-15']) expect(firstFault(schema, day)).toBeUndefined();
  // 2027-02-30 sorts between the two ends as text, so comparing strings alone would accept a day
  // that doesn't exist.
  for (const day of ['2027-01-31', '2027-03-16', '2027-02-30', '02/1']) {
    expect(firstFault(schema, day)).toBe(outside);
  }
});

test('a saved purchase opens with people and address as they are, but without type names', () => {
  // The test above has left its start dates in the store.
  useBuyFlowStore.getState().reset();
  const purchase = {
    policy: {
      effectiveDate: '2027-02-01',
      coverageList: [
        { __typename: 'RentersInsuranceCoverage', name: 'liability', amount: '100000.00' },
      ],
      paymentPlan: 'Monthly',
    },
    policyholder: {
      __typename: 'RentersInsurancePolicyholder',
      ...resident,
      emailAddress: 'maya@',
      age: 31,
      rentersInsuranceId: 'ri-1',
      roommates: [{ __typename: 'RentersInsuranceRoommate', firstName: 'Jonas' }],
    },
    property: {
      __typename: 'RentersInsuranceProperty',
      address: { __typename: 'RentersInsuranceAddress', ...home, city: 'Portland ' },
    },
    isReturningProspect: true,
    schemaName: 'standard',
    stepName: 'coverage-date',
    scrubResult: null,
  };
  // An unfinished purchase must open, so `maya@`, which `getPolicyholderSchema` refuses, passes
  // here. `toEqual` ignores undefined keys, but a leftover `__typename` would fail it.
  expect(getBuyFlowSchema().parse(purchase)).toEqual({
    ...purchase,
    policy: {
      ...purchase.policy,
      coverageList: [{ name: 'liability', amount: new Money(100_000) }],
    },
    policyholder: {
      ...resident,
      emailAddress: 'maya@',
      age: 31,
      rentersInsuranceId: 'ri-1',
      roommates: [{ firstName: 'Jonas' }],
    },
    property: { address: home },
  });
});

test('amounts are read from all that the API and the client write', () => {
  for (const amount of [12.5, '12.50', new Money(12.5)]) {
    expect(MoneySchema.parse(amount)).toEqual(new Money(12.5));
  }
  // `Number(true)` is 1, so conversion alone would make an amount of it.
  for (const amount of [true, 'much', {}])
    expect(MoneySchema.safeParse(amount).success).toBe(false);
});

// The first result is for city, state and postal code, the second for the whole address. Capitals
// and accents don't matter in a city, yet the state is compared as written.
test.each([
  ['no second address', undefined, false, false],
  ['the same', home, true, true],
  [
    'capitals and accents',
    { ...home, city: 'PÓRTLAND', address1: '2418 ne alder  street' },
    true,
    true,
  ],
  ['another street', { ...home, address1: '2420 NE Alder Street' }, true, false],
  ['no unit', { ...home, address2: null }, true, false],
  ['a state in small letters', { ...home, state: 'or' }, false, false],
  ['another postal code', { ...home, postalCode: '97213' }, false, false],
])('compares addresses: %s', (_, other, isSamePlace, isSame) => {
  expect([compareCityStateZip(home, other), compareAddresses(home, other)]).toEqual([
    isSamePlace,
    isSame,
  ]);
});
