import { isRecord } from './http.ts';
import { residentNames, type ResidentName } from './seed/resident-names.ts';
import { seedResident, type ResidentState } from './seed/residents.ts';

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
function mergePatch(target: Record<string, unknown>, patch: Record<string, unknown>) {
  for (const [key, value] of Object.entries(patch)) {
    if (key === '__proto__') continue;
    const held = target[key];
    if (value === null) delete target[key];
    else if (!isRecord(value)) target[key] = value;
    else if (isRecord(held)) mergePatch(held, value);
    else mergePatch((target[key] = {}), value);
  }
}
