import { createActor } from 'xstate';
import { authMachine } from './auth-machine';
import type { AuthActor } from './auth-types';

const actor = createActor(authMachine);

/** The app's one session. Events that come before its start wait for it. */
export const authActor = actor as AuthActor;

/** Restores the stored session. `start-up` calls this once. */
export const startSession = () => void actor.start();
