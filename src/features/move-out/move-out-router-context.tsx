import { createContext, use, useState, useSyncExternalStore, type ReactNode } from 'react';
import { createActor, type Actor, type InputFrom } from 'xstate';
import { moveOutRouterMachine } from './move-out-router-machine';

type Router = Actor<typeof moveOutRouterMachine>;

const MoveOutRouterContext = createContext<Router | null>(null);

type ProviderProps = { input: InputFrom<typeof moveOutRouterMachine>; children: ReactNode };

/** Runs one router for as long as it is mounted. */
export function MoveOutRouterProvider({ input, children }: ProviderProps) {
  const [router] = useState(() => createActor(moveOutRouterMachine, { input }).start());
  return <MoveOutRouterContext value={router}>{children}</MoveOutRouterContext>;
}

/** The request's router: where it is, what it knows, and the way to tell it something. */
export function useMoveOutRouter() {
  const router = use(MoveOutRouterContext);
  if (!router) throw new Error('useMoveOutRouter must be used within the move-out request');
  const { context, value } = useSyncExternalStore(
    (listener) => {
      const subscription = router.subscribe(listener);
      return () => subscription.unsubscribe();
    },
    () => router.getSnapshot(),
  );
  return { router, context, value };
}
