import { done } from './task-status-icons';
import { conciergeCard } from './utilities-card';

const noCall = { hasProviders: true, isCallBooked: false, isCallAcknowledged: false };
const booked = { ...noCall, isCallBooked: true };
const acknowledged = { ...booked, isCallAcknowledged: true };

it.each([
  ['Pending', noCall, undefined],
  ['InProgress', noCall, 'stillNeeded'],
  ['Pending', booked, 'callScheduled'],
  ['InProgress', booked, 'callScheduled'],
  ['InProgress', acknowledged, 'stillNeeded'],
  ['Pending', { ...noCall, hasProviders: false }, undefined],
  ['Complete', { ...booked, hasProviders: false }, 'callScheduled'],
] as const)('of a task that is %s with %j says "%s"', (status, help, text) => {
  const content = conciergeCard(status, help);
  expect(content && 'status' in content ? content.status : undefined).toBe(text);
});

it('shows a finished task as done, unless there was nothing to set up', () => {
  expect(conciergeCard('Complete', booked)).toBe(done);
  expect(conciergeCard('Complete', { ...noCall, hasProviders: false })).toBeUndefined();
});
