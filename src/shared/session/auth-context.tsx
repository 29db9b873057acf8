import {
  createContext,
  use,
  useCallback,
  useRef,
  useSyncExternalStore,
  type ReactNode,
} from 'react';
import { authActor } from './auth-actor';
import type { AuthActor, SessionSnapshot } from './auth-types';

const ActorContext = createContext<AuthActor | null>(null);

const Provider = ({ children }: { children?: ReactNode }) => (
  <ActorContext value={authActor}>{children}</ActorContext>
);

function useActorRef(): AuthActor {
  const actor = use(ActorContext);
  if (!actor) throw new Error('useAuthContext must be wrapped in <AuthContext.Provider />');
  return actor;
}

function useSelector<Value>(
  selector: (snapshot: SessionSnapshot) => Value,
  compare: (one: Value, other: Value) => boolean = Object.is,
): Value {
  'use no memo'; // What was read last is kept while rendering, on purpose.
  const actor = useActorRef();
  const last = useRef<{ snapshot: SessionSnapshot; selector: typeof selector; value: Value }>(null);

  // React asks several times for the same snapshot and expects the same object each time, also from
  // a selector that makes a new one.
  const read = () => {
    const snapshot = actor.getSnapshot();
    const held = last.current;
    if (held?.snapshot === snapshot && held.selector === selector) return held.value;
    const selected = selector(snapshot);
    const value = held && compare(held.value, selected) ? held.value : selected;
    last.current = { snapshot, selector, value };
    return value;
  };
  const subscribe = useCallback(
    (listener: () => void) => {
      const subscription = actor.subscribe(listener);
      return () => subscription.unsubscribe();
    },
    [actor],
  );
  return useSyncExternalStore(subscribe, read, read);
}

/** The one session, for everything below the provider. */
export const AuthContext = { Provider, useActorRef, useSelector };
