import type { ResidentName, ResidentState } from '../state.ts';
import { eventStream } from './event-stream.ts';
import { messages } from './messages.ts';
import { residency } from './residency.ts';
import { session } from './session.ts';

export type Context = {
  resident: ResidentName;
  state: ResidentState;
  /** The address under which the caller reaches the stand-in servers. */
  origin: string;
};

/** The answers of each feature to the root fields of its schema, changes included. */
export type RootFields = Record<string, (args: never, context: Context) => unknown>;

export const rootFields: RootFields = {
  ...session,
  ...residency,
  ...messages,
  ...eventStream,
};

export const problem = (message: string, type = 'GenericProblem') => ({
  __typename: type,
  message,
});
