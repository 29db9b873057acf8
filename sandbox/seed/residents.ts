import type { ResidentName, ResidentState } from '../state.ts';
import { seedFiles } from './files.ts';
import { seedMessages } from './messages.ts';
import { seedResidency } from './residency.ts';
import { seedSession } from './session.ts';

/** What the servers know of a resident before anything is changed. */
export const seedResident = (name: ResidentName, now: Date): ResidentState => ({
  ...seedSession(name),
  ...seedResidency(name, now),
  ...seedMessages(name, now),
  ...seedFiles(),
});
