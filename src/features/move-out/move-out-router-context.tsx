import { createActorContext } from '@xstate/react';
import { moveOutRouterMachine } from './move-out-router-machine';

/** Runs one router for as long as it is mounted. */
export const MoveOutRouterContext = createActorContext(moveOutRouterMachine);

/** The request's router: where it is, what it knows, and the way to tell it something. */
export function useMoveOutRouter() {
  const router = MoveOutRouterContext.useActorRef();
  const { context, value } = MoveOutRouterContext.useSelector((snapshot) => snapshot);
  return { router, context, value };
}
