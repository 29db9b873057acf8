import { ProblemError } from '@/shared/api/read-answer';
import { Constants } from '@/shared/configuration/constants';
import { i18n, initializeLocalization } from '@/shared/localization/i18n';
import { Money } from '@/shared/money/money';
import { texts } from '@/start-up/texts';
import type { BuyFlowFormValues, Roommate } from '../form-schemas';
import type { Coverage } from '../offer-schemas';
import { cardDetails, home } from '../testing/maya';
import { toInput } from './binding';
import { readCard } from './card';
import { admitToCardPage } from './card-page';
import { recordOneTapBuyFlowEvent } from './one-tap-event';
import { VerificationError, writeFault } from './payment-fault';

beforeAll(() => initializeLocalization(texts));

const roommate = (firstName: string, includedInPolicy: boolean): Roommate => ({
  firstName,
  lastName: 'Rivera',
  includedInPolicy,
  rentersInsuranceId: 'insured',
});
const purchase = {
  policy: { effectiveDate: '2027-03-01', coverageList: [], paymentPlan: 'Monthly' },
  policyholder: {
    firstName: 'Maya',
    lastName: 'Okafor',
    phoneNumber: '5035550142',
    emailAddress: 'maya@example.com',
    roommates: [roommate('Tomás', true), roommate('Ana', false)],
    rentersInsuranceId: 'insured',
  },
  property: { address: home },
  isReturningProspect: false,
  schemaName: 'standard',
  stepName: 'payment-information',
} satisfies BuyFlowFormValues;

test('a policy is bought for those whom it names, and with the home’s address unless there is another', () => {
  const { personalInfo, paymentInfo } = toInput(purchase, readCard(cardDetails));
  expect(personalInfo).toEqual({
    firstName: 'Maya',
    lastName: 'Okafor',
    phoneNumber: '5035550142',
    emailAddress: 'maya@example.com',
    mailingAddress: home,
    roommates: [expect.objectContaining({ firstName: 'Tomás' })],
  });
  expect(paymentInfo.paymentData.creditCardInfo).toEqual({
    holderName: 'Maya Okafor',
    last4Digits: '4242',
    type: 'Visa',
    expirationDate: '0327',
    billingAddress: home,
  });

  const billingAddress = { ...home, address1: '1 Main Street' };
  const elsewhere = { ...purchase, policyholder: { ...purchase.policyholder, billingAddress } };
  const other = readCard({
    ...cardDetails,
    cardType: 'Local',
    expiryMonth: '12',
    expiryYear: '2030',
  });
  const input = toInput(elsewhere, other);
  expect(input.property.address).toEqual(home);
  expect(input.paymentInfo.paymentData.creditCardInfo).toMatchObject({
    type: undefined,
    expirationDate: '1230',
    billingAddress,
  });
});

const refusal = (type: string, message?: string) => new ProblemError({ __typename: type, message });
const unexplained = 'Sorry, something went wrong. Please try again later.';

test.each([
  ['Not before the storm.', refusal('MoratoriumProblem', 'Not before the storm.'), 7],
  ['No. Your reference number is 7.', refusal('DataValidationProblem', 'No.'), 7],
  ['No.', refusal('DataValidationProblem', 'No.'), 0],
  [unexplained, refusal('GenericProblem'), undefined],
  [`${unexplained} Your reference number is 7.`, new Error('timeout'), 7],
  [
    `Something went wrong verifying the payment details. Please re-enter your payment details and try again. If you continue to encounter issues, please contact us at ${Constants.INSURANCE_SERVICE_PHONE}.`,
    new VerificationError(),
    undefined,
  ],
])('says why nothing was bought: %s', (text, fault, referenceNumber) => {
  const t = i18n.getFixedT(null, 'rentersInsurance', 'steps.paymentInformation.errorMessages');
  expect(writeFault(fault, t, referenceNumber)).toBe(text);
});

const cardProcessor = Constants.CARD_PROCESSOR_DOMAIN;

test.each([
  ['about:blank', true, 'load'],
  ['http://localhost/checkout', true, 'load'],
  ['https://pay.carrier.example/terms', true, 'load'],
  [`https://fields.${cardProcessor}/number`, false, 'load'],
  [`https://fields.${cardProcessor}/number`, true, 'refuse'],
  [`http://fields.${cardProcessor}/number`, false, 'refuse'],
  [`https://${cardProcessor}.evil.example`, false, 'refuse'],
  [`https://evil${cardProcessor}`, false, 'refuse'],
  ['not an address', false, 'refuse'],
])('the card’s page leads to %s, in its top frame (%s): %s', (to, isTopFrame, decision) => {
  const decide = admitToCardPage('https://pay.carrier.example/client.js');
  expect(decide({ address: to, isTopFrame })).toBe(decision);
  expect(admitToCardPage('')({ address: 'https://pay.carrier.example', isTopFrame })).toBe(
    'refuse',
  );
});

test('the business hears of each add-on in the list, and of water backup only while it is on', () => {
  const coverages: Coverage[] = [
    { name: 'liability', amount: new Money(100_000) },
    { name: 'water_backup', type: 'disabled' },
    { name: 'earthquake', type: 'disabled' },
  ];
  const send = jest.fn();
  recordOneTapBuyFlowEvent({ ...purchase, property: {} as never }, coverages, null, send);
  expect(send.mock.calls[0][0]).toMatchObject({
    eventName: 'renters_insurance_one_tap_buy_flow',
    eventData: {
      coverage_limit: 0,
      liability: 100_000,
      water_backup_coverage: false,
      earthquake_coverage: true,
      pet_damage: false,
      no_of_roommates: 1,
      policy_number: null,
      property_type: '',
      addr_1: undefined,
    },
  });
});
