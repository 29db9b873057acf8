import type { FileStorage } from '../file-storage.ts';
import type { Exchange } from '../http.ts';
import type { ResidentName } from '../seed/resident-names.ts';
import type { ResidentState } from '../seed/residents.ts';

export type Context = {
  resident: ResidentName;
  state: ResidentState;
  /** The address under which the caller reaches the stand-in servers. */
  origin: string;
  headers: Exchange['headers'];
  storage: FileStorage;
};

export const problem = (message: string, type = 'GenericProblem') => ({
  __typename: type,
  message,
});
