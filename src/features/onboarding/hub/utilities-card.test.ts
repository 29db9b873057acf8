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

it.each([booked, { ...noCall, hasProviders: false }])(
  'shows a finished task as done with %j',
  (help) => expect(conciergeCard('Complete', help)).toBe(done),
);
