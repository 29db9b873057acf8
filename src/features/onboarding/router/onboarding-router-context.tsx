import { createContext, use, useReducer, type Dispatch, type ReactNode } from 'react';
import {
  firstScreen,
  onboardingRouterMachine,
  type RouterEvent,
} from './onboarding-router-machine';

type Router = ReturnType<typeof firstScreen> & { router: { send: Dispatch<RouterEvent> } };
const OnboardingRouterContext = createContext<Router | null>(null);

type ProviderProps = {
  /** Asked once: whatever a later refresh says of the home, its router goes on. */
  start: () => Router['context'];
  children: ReactNode;
};

/** Runs one router for as long as it is mounted. */
export function OnboardingRouterProvider({ start, children }: ProviderProps) {
  const [state, send] = useReducer(onboardingRouterMachine, undefined, () => firstScreen(start()));
  return (
    <OnboardingRouterContext value={{ ...state, router: { send } }}>
      {children}
    </OnboardingRouterContext>
  );
}

/** The move-in's router: where it is, what it knows, and the way to tell it that a step is finished. */
export function useOnboardingRouter() {
  const router = use(OnboardingRouterContext);
  if (!router) throw new Error('useOnboardingRouter must be used within the move-in');
  return router;
}
