import type { OnboardingFlowStep } from '../move-in-tasks';
import { statusIcons, toDo } from './task-status-icons';

type Status = OnboardingFlowStep['status'];

const called = {
  status: 'callScheduled',
  trailingElement: 'calendar-outline',
  trailingIconColor: 'onSurfaceVariant',
} as const;

/** The card of residents who confirm their utilities themselves. Texts are named by their keys. */
export const utilitiesCard = (status: Status) =>
  status === 'InProgress' ? ({ status: 'stillNeeded', ...toDo } as const) : statusIcons[status];

type ConciergeHelp = {
  /** There is something to set up. */
  hasProviders: boolean;
  isCallBooked: boolean;
  /** The resident has opened the list since the call was booked. */
  isCallAcknowledged: boolean;
};

/** The card where a concierge offers to help: a call that is still to come is what matters most. */
export function conciergeCard(
  status: Status,
  { hasProviders, isCallBooked, isCallAcknowledged }: ConciergeHelp,
) {
  if (!hasProviders) return isCallBooked ? called : undefined;
  const isWaiting = isCallBooked && !isCallAcknowledged && status !== 'Complete';
  return isWaiting ? called : utilitiesCard(status);
}
