import { isRecord } from './http.ts';
import { seedResident } from './seed/residents.ts';
import type { FilesState } from './seed/files.ts';
import type { MessagesState } from './seed/messages.ts';
import type { ResidencyState } from './seed/residency.ts';
import type { SessionState } from './seed/session.ts';

export const residentNames = [
  'Moving in',
  'Living in',
  'Web portal',
  'Every kind of home',
  'No home',
] as const;
export type ResidentName = (typeof residentNames)[number];

/** All that the servers know of one resident. Records are held by id, never in lists. */
export type ResidentState = SessionState & ResidencyState & MessagesState & FilesState;

export const isResidentName = (name: unknown): name is ResidentName =>
  residentNames.some((known) => known === name);

export class Residents {
  #states = new Map<ResidentName, ResidentState>();

  constructor() {
    this.reset();
  }

  reset() {
    for (const name of residentNames) this.#states.set(name, seedResident(name, new Date()));
  }

  state(name: ResidentName): ResidentState {
    const state = this.#states.get(name);
    if (!state) throw new Error(`No resident is called "${name}".`);
    return state;
  }

  patch(name: ResidentName, patch: Record<string, unknown>) {
    const state: Record<string, unknown> = this.state(name);
    const tables = Object.keys(state).filter((key) => isRecord(state[key]));
    mergePatch(state, patch);
    // Without a table there are no records, and that is what the servers go on to say.
    for (const table of tables) state[table] ??= {};
  }
}

/** RFC 7396, in place, so that whoever holds a record goes on seeing its present state. */
export function mergePatch(target: Record<string, unknown>, patch: Record<string, unknown>) {
  for (const [key, value] of Object.entries(patch)) {
    if (key === '__proto__') continue;
    const held = target[key];
    if (value === null) delete target[key];
    else if (!isRecord(value)) target[key] = value;
    else if (isRecord(held)) mergePatch(held, value);
    else mergePatch((target[key] = {}), value);
  }
}
