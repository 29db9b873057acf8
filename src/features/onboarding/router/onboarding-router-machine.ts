import type { OnboardingStatus } from '../onboarding-status';

/** The screens of the move-in, in their order. */
const screens = ['welcome', 'hub', 'tasksComplete'] as const;

type RouterContext = { onboardingStatus: OnboardingStatus; residencyId: string };
type RouterState = { value: (typeof screens)[number]; context: RouterContext };

/** The screen at hand is finished; the value is the status that it reached. */
export type RouterEvent = { type: 'CONTINUE'; value: { onboardingStatus: OnboardingStatus } };

/** What the app itself writes, from the welcome on. The server has words of its own for what comes before. */
const begun: OnboardingStatus[] = ['InProgress', 'Complete', 'Bypassed'];

/**
 * The home's status only chooses the first screen: whoever has begun goes on with the tasks, also when they
 * were finished without leading to the new home.
 */
export const firstScreen = (context: RouterContext): RouterState => ({
  value: begun.includes(context.onboardingStatus) ? 'hub' : 'welcome',
  context,
});

/** Which screen of the move-in shows next. The last one leads out of the move-in. */
export function onboardingRouterMachine(state: RouterState, event: RouterEvent): RouterState {
  const next = screens[screens.indexOf(state.value) + 1];
  return next ? { value: next, context: { ...state.context, ...event.value } } : state;
}
