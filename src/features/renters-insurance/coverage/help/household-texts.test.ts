/** @jest-environment ./src/shared/localization/time-zone-environment.js */
import { Money } from '@/shared/money/money';
import { householdTexts } from './household-texts';

declare const setTimeZone: (timeZone: string) => void;

const [fee, names] = [new Money(14.5), ['Tomás', 'Maya']];

// On this evening in Portland, the next day has begun in UTC.
beforeAll(() => {
  // The clock below stands at 20:30 on March 4 in this zone, which is eight hours behind UTC. A
  // comparison by UTC date would take March 5 for today.
  setTimeZone('America/Los_Angeles');
  jest.useFakeTimers({ now: new Date('2027-03-05T04:30:00Z') });
});
afterAll(() => jest.useRealTimers());

// March 5 is still ahead, so it reads "before". March 4 is today and a missing date can't be
// ahead, so both read "after".
test.each([
  [{ moveInDate: '2027-03-05', adminFee: fee }, ['lliFeeInfoBeforeMoveInAdminFee']],
  [{ moveInDate: '2027-03-05' }, ['lliFeeInfoBeforeMoveInNoAdminFee']],
  [{ moveInDate: '2027-03-04', adminFee: fee }, ['lliFeeInfoAfterMoveInAdminFee']],
  [{}, ['lliFeeInfoAfterMoveInNoAdminFee']],
])('an automatic charge with %j', (coverage, first) => {
  const texts = householdTexts({
    ...coverage,
    uncoveredTenantNames: names,
    tidewatchAutomationEnabled: true,
  });
  expect(texts).toEqual([first, ['notCoveredInfoPlural']]);
});

// Only a list of exactly one name gives the singular; an empty list gets the plural too.
test.each([
  [['Tomás'], 'notCoveredInfoSingular'],
  [names, 'notCoveredInfoPlural'],
  [[], 'notCoveredInfoPlural'],
])('without an automatic charge, %j lack cover', (uncoveredTenantNames, notCovered) => {
  expect(householdTexts({ uncoveredTenantNames })).toEqual([
    ['insuranceRequirementInfo'],
    [notCovered, 'landlordContact'],
  ]);
});
