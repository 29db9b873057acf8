import { createContext, use, useReducer, type ReactNode } from 'react';
import {
  getInitialSnapshot,
  getNextSnapshot,
  type EventFromLogic,
  type InputFrom,
  type SnapshotFrom,
} from 'xstate';
import { onboardingRouterMachine as machine } from './onboarding-router-machine';

type RouterEvent = EventFromLogic<typeof machine>;

type Snapshot = SnapshotFrom<typeof machine>;

type Router = { snapshot: Snapshot; send: (event: RouterEvent) => void };
const OnboardingRouterContext = createContext<Router | null>(null);

const next = (snapshot: Snapshot, event: RouterEvent) => getNextSnapshot(machine, snapshot, event);

type ProviderProps = {
  /** Asked once: whatever a later refresh says of the home, its router goes on. */
  start: () => InputFrom<typeof machine>;
  children: ReactNode;
};

/** Runs one router for as long as it is mounted. */
export function OnboardingRouterProvider({ start, children }: ProviderProps) {
  const [snapshot, send] = useReducer(next, undefined, () => getInitialSnapshot(machine, start()));
  return <OnboardingRouterContext value={{ snapshot, send }}>{children}</OnboardingRouterContext>;
}

/** The move-in's router: where it is, what it knows, and the way to tell it that a step is finished. */
export function useOnboardingRouter() {
  const running = use(OnboardingRouterContext);
  if (!running) throw new Error('useOnboardingRouter must be used within the move-in');
  const { snapshot, send } = running;
  return { router: { send }, context: snapshot.context, value: snapshot.value };
}
