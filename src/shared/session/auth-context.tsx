/*
 * Shares the one auth actor through a React context: `useActorRef` takes it out, and `useSelector`
 * reads values from its snapshots.
 */
import { useSelector as useSelectorOf } from '@xstate/react';
import { createContext, use, type ReactNode } from 'react';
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

/**
 * A component renders again only if `compare` finds the value changed. By default that goes by
 * identity, so a selector that builds new objects needs its own `compare`.
 */
const useSelector = <Value,>(
  selector: (snapshot: SessionSnapshot) => Value,
  compare?: (one: Value, other: Value) => boolean,
): Value => useSelectorOf(useActorRef(), selector, compare);

/** The one session, for everything below the provider. */
export const AuthContext = { Provider, useActorRef, useSelector };
