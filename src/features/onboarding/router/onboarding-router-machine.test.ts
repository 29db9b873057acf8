/*
 * Checks the router's two pure functions without rendering anything: which screen a status begins
 * at, and how each finished screen moves the state on.
 */
import type { OnboardingStatus } from '../onboarding-status';
import { firstScreen, onboardingRouterMachine } from './onboarding-router-machine';

/**
 * The cast lets the table pass a word outside the known statuses, as a newer server might send.
 */
const startAt = (status: string) =>
  firstScreen({ onboardingStatus: status as OnboardingStatus, residencyId: 'home' });

it.each([
  ['NotStarted', 'welcome'],
  ['A word that this app doesn’t know', 'welcome'],
  ['InProgress', 'hub'],
  ['Complete', 'hub'],
  ['Bypassed', 'hub'],
] as const)('begins a home that is "%s" at %s', (status, screen) => {
  expect(startAt(status).value).toBe(screen);
});

// The third step proves that the end is stable: after "tasksComplete" there is no next screen, so
// the old state comes back and even the "Complete" in the event is dropped.
it('goes on one screen at a time, with the status that each has reached', () => {
  let state = startAt('NotStarted');
  const steps = (['InProgress', 'Bypassed', 'Complete'] as const).map((onboardingStatus) => {
    state = onboardingRouterMachine(state, { type: 'CONTINUE', value: { onboardingStatus } });
    return [state.value, state.context.onboardingStatus];
  });
  expect(steps).toEqual([
    ['hub', 'InProgress'],
    ['tasksComplete', 'Bypassed'],
    // The last screen leads out of the router.
    ['tasksComplete', 'Bypassed'],
  ]);
});
