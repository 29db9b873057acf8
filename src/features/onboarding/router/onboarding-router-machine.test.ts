import { createActor } from 'xstate';
import type { OnboardingStatus } from '../onboarding-status';
import { onboardingRouterMachine } from './onboarding-router-machine';

const startAt = (onboardingStatus: OnboardingStatus) =>
  createActor(onboardingRouterMachine, {
    input: { onboardingStatus, residencyId: 'home' },
  }).start();

it.each([
  ['NotStarted', 'welcome'],
  ['InProgress', 'hub'],
  ['Complete', 'hub'],
  ['Bypassed', 'hub'],
] as const)('begins a home that is "%s" at %s', (status, screen) => {
  expect(startAt(status).getSnapshot().value).toBe(screen);
});

it('goes on one screen at a time, with the status that each has reached', () => {
  const router = startAt('NotStarted');
  const steps = (['InProgress', 'Bypassed', 'Complete'] as const).map((onboardingStatus) => {
    router.send({ type: 'CONTINUE', value: { onboardingStatus } });
    const { value, context } = router.getSnapshot();
    return [value, context.onboardingStatus];
  });
  expect(steps).toEqual([
    ['hub', 'InProgress'],
    ['tasksComplete', 'Bypassed'],
    // The last screen leads out of the router.
    ['tasksComplete', 'Bypassed'],
  ]);
});
