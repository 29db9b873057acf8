import type { FileStorage } from '../file-storage.ts';
import type { ResidentName, ResidentState } from '../state.ts';

export type Context = {
  resident: ResidentName;
  state: ResidentState;
  /** The address under which the caller reaches the stand-in servers. */
  origin: string;
  storage: FileStorage;
};

export const problem = (message: string, type = 'GenericProblem') => ({
  __typename: type,
  message,
});
