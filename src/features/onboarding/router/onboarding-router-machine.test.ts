import type { OnboardingStatus } from '../onboarding-status';
import { firstScreen, onboardingRouterMachine } from './onboarding-router-machine';

const startAt = (onboardingStatus: OnboardingStatus) =>
  firstScreen({ onboardingStatus, residencyId: 'home' });

it.each([
  ['NotStarted', 'welcome'],
  ['InProgress', 'hub'],
  ['Complete', 'hub'],
  ['Bypassed', 'hub'],
] as const)('begins a home that is "%s" at %s', (status, screen) => {
  expect(startAt(status).value).toBe(screen);
});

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
