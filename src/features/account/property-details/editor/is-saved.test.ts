import type { Sending } from '@/shared/outbox/sending';
import { signedInClient } from '@/shared/session/testing/signed-in-client';
import type { ResidentState } from '../../../../../sandbox/seed/residents';
import type { Patch } from '../../../../../sandbox/testing/sandbox-client';
import { testSandbox } from '../../../../../sandbox/testing/test-sandbox';
import { mailingAddressSaving } from '../address/save-mailing-address';
import { emergencyContactSaving } from '../emergency-contact/save-emergency-contact';
import { phoneNumberSaving } from '../phone-number/save-phone-number';
import { vehicleSaving } from '../vehicles/save-vehicle';
import type { Edited } from './use-editor';

const sandbox = testSandbox();
const residencyId = 'residency-living-in';

type Values = Record<string, string>;
type Case = {
  sending: unknown;
  typed: Values;
  /** How the server writes that. */
  written: Values;
  /** A fault that was to be mended. */
  other: Values;
  store: (record: Values) => Patch<ResidentState>;
};

const inHome = (home: Patch<ResidentState['residencies'][string]>) => ({
  residencies: { [residencyId]: home },
});
const cases: Record<string, Case> = {
  'a phone number': {
    sending: phoneNumberSaving,
    typed: { number: '1 (503) 555-0177' },
    written: { number: '+15035550177' },
    other: { number: '+15035550171' },
    store: (phoneNumber) => inHome({ phoneNumber }),
  },
  'an address': {
    sending: mailingAddressSaving,
    typed: {
      address1: '2418 NE Alder Street',
      city: 'Cañon  City',
      state: 'OR',
      postalCode: '97212',
    },
    written: {
      address1: '2418 NE ALDER ST',
      city: 'CANON CITY',
      state: 'or',
      postalCode: '97212-1234',
    },
    other: { address1: '2418 NE ALDER CT' },
    store: (primaryAddress) => inHome({ primaryAddress }),
  },
  'an emergency contact': {
    sending: emergencyContactSaving,
    typed: { name: 'Ada  Reyes', phoneNumber: '503.555.0100', email: 'Ada@x.org', address: '' },
    written: { name: 'Ada Reyes', phoneNumber: '(503) 555-0100', email: 'ada@x.org' },
    other: { name: 'Ida Reyes' },
    store: (contact) => ({ emergencyContacts: { [residencyId]: { id: 'contact', ...contact } } }),
  },
  'a vehicle': {
    sending: vehicleSaving,
    typed: { make: 'norrwind', model: 'Gale', licensePlate: 'abc-12', year: '' },
    written: { make: 'Norrwind', model: 'Gale', licensePlate: 'ABC 12', year: '' },
    other: { licensePlate: 'ABC 13' },
    store: (vehicle) => ({ vehicles: { [residencyId]: { 'vehicle-wagon': vehicle } } }),
  },
};

test.each(Object.entries(cases))('%s is found however the server writes it', async (_, one) => {
  const { typed: values, written, other, store } = one;
  const { client } = await signedInClient(sandbox);
  const { find } = one.sending as Sending<Edited<Values>, unknown>;
  const look = (before?: Values) =>
    find!({ residencyId, values, before, vehicleId: 'vehicle-wagon' } as Edited<Values>, {
      client,
      residencyId,
    });
  await sandbox.patchState('Living in', store(written));
  expect(await look({})).toBeTruthy();
  // When only the writing was to be corrected, it still is.
  expect(await look(written)).toBeUndefined();
  await sandbox.patchState('Living in', store({ ...written, ...other }));
  expect(await look()).toBeUndefined();
});
