import { startOfToday } from 'date-fns/startOfToday';
import { readDate } from '@/shared/localization/read-date';
import type { HouseholdCoverage } from './sheets';

/** Names who lacks cover. */
const notCoveredText = ({ uncoveredTenantNames }: HouseholdCoverage) =>
  uncoveredTenantNames.length === 1 ? 'notCoveredInfoSingular' : 'notCoveredInfoPlural';

/** Which texts tell a household why it isn't fully covered, and what that costs. Each row is a paragraph. */
export function householdTexts(coverage: HouseholdCoverage) {
  const { adminFee, moveInDate, tidewatchAutomationEnabled } = coverage;
  const notCovered = notCoveredText(coverage);
  if (!tidewatchAutomationEnabled) {
    return [['insuranceRequirementInfo'], [notCovered, 'landlordContact']] as const;
  }
  const moveIn = readDate(moveInDate);
  // Compared by calendar day: on the move-in day itself, it is too late to do something before it.
  const when = moveIn && moveIn > startOfToday() ? 'BeforeMoveIn' : 'AfterMoveIn';
  return [[`lliFeeInfo${when}${adminFee ? 'AdminFee' : 'NoAdminFee'}`], [notCovered]] as const;
}
