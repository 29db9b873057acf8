import type { FileUploadItem } from 'design-system';
import { en } from '@/features/onboarding/texts/en';
import { initializeLocalization } from '@/shared/localization/i18n';
import { buildUtilityInfoFormSchema } from './utility-info-schema';

beforeAll(() => initializeLocalization({ onboarding: { en: () => en, es: () => en } }));

const texts = en.utilities;
const both = { accountNumberEnabled: true, uploadEnabled: true };
const onlyAccount = { ...both, uploadEnabled: false };
const onlyUpload = { ...both, accountNumberEnabled: false };
const day = '2027-03-01';

/** What is said under the account number and under the date; nothing when the form can be saved. */
const faults = (
  settings: typeof both,
  accountNumber = '',
  serviceStartDate = '',
  file?: 'ready' | 'loading' | 'error',
) => {
  const { error } = buildUtilityInfoFormSchema(settings).safeParse({
    accountNumber,
    serviceStartDate,
    file: file && ({ status: file } as FileUploadItem),
  });
  const said = (name: string) => error?.issues.find(({ path }) => path[0] === name)?.message;
  return error ? [said('accountNumber'), said('serviceStartDate')] : [];
};

const {
  accountNumberAndServiceStartDateMissing: allMissing,
  accountNumberAndServiceStartDateMissingNoUpload: accountMissing,
  accountNumberInvalid: badNumber,
  serviceStartDateInvalid: badDate,
  serviceStartDateMissing: noDate,
} = texts;

it('takes a file, also one on its way, but not half an account beside it', () => {
  expect(faults(both, '', '', 'ready')).toEqual([]);
  expect(faults(both, '', '', 'loading')).toEqual([]);
  expect(faults(both, '', '', 'error')).toEqual([allMissing, allMissing]);
  expect(faults(both, '4711', '', 'ready')).toEqual([undefined, noDate]);
  expect(faults(both, '', day, 'ready')).toEqual([texts.accountNumberMissing, undefined]);
  expect(faults(onlyUpload, '4', 'soon', 'ready')).toEqual([]);
});

it('takes an account number with its date, and says what is missing in the way that is offered', () => {
  expect(faults(both, ' 4711 ', day)).toEqual([]);
  expect(faults(both, '4711')).toEqual([undefined, noDate]);
  expect(faults(onlyAccount)).toEqual([accountMissing, accountMissing]);
  expect(faults(onlyAccount, '4711')).toEqual([undefined, texts.serviceStartDateMissingNoUpload]);
  expect(faults(onlyAccount, '', day)).toEqual([texts.accountNumberMissingNoUpload, undefined]);
  // On record from before, though its fields are hidden by now.
  expect(faults(onlyUpload, '4711', day)).toEqual([]);
  expect(faults(onlyUpload)).toEqual([allMissing, allMissing]);
});

it.each(['4', 'Nº 4711', '47\t11', '4'.repeat(101)])('refuses the account number "%s"', (number) =>
  expect(faults(both, number, day)).toEqual([badNumber, undefined]),
);

it.each(['02/30/2027', '2027-02-30', '03/1'])('refuses the date "%s"', (date) =>
  expect(faults(both, '4711', date)).toEqual([undefined, badDate]),
);
