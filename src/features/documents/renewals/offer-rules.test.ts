import i18next from 'i18next';
import { Money } from '@/shared/money/money';
import { en } from '../texts/en';
import {
  buildHeaderAndSubheader,
  getEarliestRespondByDate,
  sortRenewalOffersByPeriod,
} from './offer-rules';

const offer = (startOn: string, endOn: string | null = null, fee?: string) => ({
  id: '1',
  documentUrl: '',
  renewalOptionSummary: null,
  respondByDate: null,
  allowNotice: false,
  startOn,
  endOn,
  futureRentAmount: new Money('1895'),
  additionalFee: fee === undefined ? null : new Money(fee),
});

beforeAll(() => i18next.init({ lng: 'en', resources: { en: { documents: en } } }));

test.each([
  [['2027-07-01', '2028-06-30'], '12 Month renewal', 'from Jul 1, 2027 - Jun 30, 2028'],
  [['2027-07-15', '2028-01-31'], '6 Month 17 Day renewal', 'from Jul 15, 2027 - Jan 31, 2028'],
  [['2027-07-01', '2027-07-20'], '20 Day renewal', 'from Jul 1, 2027 - Jul 20, 2027'],
  [['2027-10-31', '2028-04-30'], '6 Month renewal', 'from Oct 31, 2027 - Apr 30, 2028'],
  [['2027-10-31', '2028-05-01'], '6 Month 1 Day renewal', ''],
  // Clocks change on the way.
  [['2027-03-01', '2027-03-31'], '1 Month renewal', 'from Mar 1, 2027 - Mar 31, 2027'],
  [['2027-07-01'], 'Month-to-month', '$1,895.00 / month starting Jul 1, 2027'],
  [['2027-07-01', ' ', '0'], 'Month-to-month', '$1,895.00 / month starting'],
  [['2027-07-01', '', '75'], 'Month-to-month', '$1,895.00 rent + $75.00 fee / month starting'],
  [['2027-07-01', '2027-06-01'], undefined, ''],
])('an offer for %j is titled "%s"', (term, title, subtitle) => {
  const t = i18next.getFixedT('en', 'documents', 'renewals');
  const [startOn = '', ...others] = term;
  const texts = buildHeaderAndSubheader(t, offer(startOn, ...others));
  expect(texts[0]).toBe(title);
  expect(texts[1] ?? '').toContain(subtitle);
});

test('the shortest term comes first, and what runs from month to month last', () => {
  const offers = [
    offer('2027-08-01'),
    offer('2027-07-01', '2028-06-30'),
    offer('2027-07-01'),
    offer('2027-08-01', '2028-01-31'),
    offer('2027-07-01', '2027-12-31'),
    offer('2027-07-02', '2028-01-01'),
  ];
  expect(
    offers.sort(sortRenewalOffersByPeriod).map(({ startOn, endOn }) => [startOn, endOn]),
  ).toEqual([
    ['2027-07-01', '2027-12-31'],
    ['2027-07-02', '2028-01-01'],
    ['2027-08-01', '2028-01-31'],
    ['2027-07-01', '2028-06-30'],
    ['2027-07-01', null],
    ['2027-08-01', null],
  ]);
});

test('the first day to answer is that day in every zone', () => {
  const dates = [null, '2027-06-20', '', '2027-06-10 ', '2027-06-30'];
  const offers = dates.map((respondByDate) => ({ respondByDate }));
  expect(getEarliestRespondByDate(offers)).toEqual(new Date(2027, 5, 10));
  expect(getEarliestRespondByDate([{ respondByDate: null }])).toBeUndefined();
});
