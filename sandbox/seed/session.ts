import type { ResidentName } from './resident-names.ts';
import { homes, type Home } from './homes.ts';

export type SessionState = {
  /** How long a new access token lives. */
  accessTokenSeconds: number;
  user: User;
  /** Tokens for one visit of a page of the API, each with what it is for. */
  authTokens: Record<string, string>;
  units: Record<string, Unit>;
  /** The reasons for which a unit is held back, by the unit's id. */
  filteredUnits: Record<string, { reasons: Record<string, true> }>;
};

export type User = {
  id: string;
  firstName: string;
  lastName: string;
  email: string;
  phoneNumber?: string;
  /** A new address that the resident has asked for and not yet confirmed. */
  unconfirmedEmail?: string;
  /** The app introduces its new look to this user. */
  showMigrationSplashScreen: boolean;
};

export type Unit = {
  id: string;
  residencyId?: string;
  status: Home['status'];
  category: Home['category'];
  address?: Home['address'];
  /** Its portal site; these servers' own when left out. */
  vhostUrl?: string;
};

export const people: Record<ResidentName, User> = {
  'Moving in': person('moving-in', 'Maya', 'Okafor', '(503) 555-0142'),
  'Moving twice': person('moving-twice', 'Amara', 'Castellanos', '(503) 555-0175'),
  'Living in': person('living-in', 'Daniel', 'Reyes', '(503) 555-0117'),
  'Web portal': person('web-portal', 'Priya', 'Natarajan', '(206) 555-0163'),
  'Every kind of home': person('every-kind', 'Jonas', 'Lindqvist', '(503) 555-0188'),
  'No home': person('no-home', 'Elena', 'Petrova', '(206) 555-0129'),
};

function person(id: string, firstName: string, lastName: string, phoneNumber: string): User {
  const email = `${firstName}.${lastName}@example.com`.toLowerCase();
  return {
    id: `user-${id}`,
    firstName,
    lastName,
    email,
    phoneNumber,
    showMigrationSplashScreen: false,
  };
}

export const seedSession = (name: ResidentName): SessionState => ({
  accessTokenSeconds: 300,
  user: { ...people[name] },
  authTokens: {},
  units: Object.fromEntries(
    homes(name).map(({ id, category, status, address }) => [
      `unit-${id}`,
      {
        id: `unit-${id}`,
        residencyId: `residency-${id}`,
        category,
        status,
        address: { ...address },
      },
    ]),
  ),
  filteredUnits:
    name === 'No home' ? { 'unit-former-home': { reasons: { MovedOutOverAYearAgo: true } } } : {},
});
