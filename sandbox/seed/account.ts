import type { ResidentName } from './resident-names.ts';
import { homes } from './homes.ts';

export type AccountState = {
  /** By residency. A home without a contact has none here. */
  emergencyContacts: Record<string, EmergencyContact>;
  /** By residency, then by their ids. */
  vehicles: Record<string, Record<string, Vehicle>>;
  /** By residency: whether an e-mail reminds of the rent each month. */
  rentReminders: Record<string, { emailEnabled: boolean }>;
};

export type EmergencyContact = {
  id: string;
  name?: string;
  relationship?: string;
  phoneNumber?: string;
  email?: string;
  address?: string;
};

export type Vehicle = {
  id: string;
  make?: string;
  model?: string;
  year?: string;
  licensePlate?: string;
  color?: string;
  permitNumber?: string;
};

const vehicles: Record<string, Vehicle[]> = {
  'living-in': [
    {
      id: 'vehicle-wagon',
      make: 'Alpenstern',
      model: 'Kestrel',
      year: '2019',
      licensePlate: '482 KLM',
      color: 'Green',
      permitNumber: 'P-1174',
    },
    { id: 'vehicle-unnamed', licensePlate: '907 BTR' },
  ],
  'every-kind-portal': [{ id: 'vehicle-van', make: 'Norrwind', color: 'White' }],
};

const contacts: Record<string, EmergencyContact> = {
  'every-kind-current': {
    id: 'emergency-contact-every-kind',
    name: 'Jonas Okafor',
    relationship: 'Brother',
    phoneNumber: '(503) 555-0142',
    email: 'jonas@example.com',
  },
};

export const seedAccount = (name: ResidentName): AccountState => ({
  emergencyContacts: Object.fromEntries(
    homes(name).flatMap(({ id }) => {
      const contact = contacts[id];
      return contact ? [[`residency-${id}`, { ...contact }]] : [];
    }),
  ),
  vehicles: Object.fromEntries(
    homes(name).map(({ id }) => [
      `residency-${id}`,
      Object.fromEntries((vehicles[id] ?? []).map((vehicle) => [vehicle.id, { ...vehicle }])),
    ]),
  ),
  rentReminders: Object.fromEntries(
    homes(name).map(({ id, status }) => [
      `residency-${id}`,
      { emailEnabled: status === 'Current' },
    ]),
  ),
});
