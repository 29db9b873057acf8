import { assign, setup } from 'xstate';
import type { OnboardingStatus } from '../onboarding-status';

type RouterContext = { onboardingStatus: OnboardingStatus; residencyId: string };

type RouterEvent =
  /** The step at hand is finished; the value is the status that it reached. */
  | { type: 'CONTINUE'; value: { onboardingStatus: OnboardingStatus } }
  /** The resident isn't through with the tasks yet. */
  | { type: 'BACK' };

/**
 * Which screen of the move-in shows. The home's status only chooses the first: whoever has begun goes on
 * with the tasks, also when they were finished without leading to the new home.
 */
export const onboardingRouterMachine = setup({
  types: {
    context: {} as RouterContext,
    input: {} as RouterContext,
    events: {} as RouterEvent,
  },
  guards: {
    hasBegun: ({ context: { onboardingStatus } }) =>
      ['InProgress', 'Complete', 'Bypassed'].includes(onboardingStatus),
  },
  actions: {
    keepStatus: assign(({ event }) => (event.type === 'CONTINUE' ? event.value : {})),
  },
}).createMachine({
  context: ({ input }) => input,
  initial: 'startup',
  states: {
    startup: { always: [{ guard: 'hasBegun', target: 'hub' }, { target: 'welcome' }] },
    welcome: { on: { CONTINUE: { target: 'hub', actions: 'keepStatus' } } },
    hub: { on: { CONTINUE: { target: 'tasksComplete', actions: 'keepStatus' } } },
    tasksComplete: { on: { BACK: 'hub' } },
  },
});
