import type { Cache, UpdateResolver } from '@urql/exchange-graphcache';
import type { ResultOf, VariablesOf } from 'gql.tada';
import type { CacheEntries } from '@/shared/api/cache-entries';
import { graphql } from '@/shared/api/graphql';
import { AddressFragment } from '@/shared/residency/residency-fragment';
import type { createOrUpdateMailingAddress } from './address/save-mailing-address';
import type { createOrUpdateEmergencyContact } from './emergency-contact/save-emergency-contact';
import type { createPhoneNumber } from './phone-number/save-phone-number';
import type { createVehicle, updateVehicle } from './vehicles/save-vehicle';
import { VehicleFragment, vehiclesQuery } from './vehicles/use-vehicles';

// What was saved shows at once wherever it is listed, also when nobody can ask the server for it.

type Update<Document> = UpdateResolver<ResultOf<Document>, VariablesOf<Document>>;

const residencyAddress = graphql(
  `
    fragment SavedAddress on Residency {
      __typename
      id
      primaryAddress {
        __typename
        ...AddressFragment
      }
    }
  `,
  [AddressFragment],
);

const saveAddress: Update<typeof createOrUpdateMailingAddress> = (
  { createOrUpdateMailingAddress: answer },
  { input },
  cache,
) => {
  if (answer?.__typename !== 'MailingAddress') return;
  const primaryAddress = { ...answer, state: answer.state ?? '', __typename: 'Address' as const };
  cache.writeFragment(residencyAddress, {
    __typename: 'Residency',
    id: input.residencyId,
    primaryAddress,
  });
};

const residencyPhoneNumber = graphql(`
  fragment SavedPhoneNumber on Residency {
    __typename
    id
    phoneNumber {
      __typename
      ... on PhoneNumber {
        number
        label
      }
    }
  }
`);

const savePhoneNumber: Update<typeof createPhoneNumber> = (
  { createPhoneNumber: answer },
  { input },
  cache,
) => {
  if (answer?.__typename !== 'PhoneNumber') return;
  cache.writeFragment(residencyPhoneNumber, {
    __typename: 'Residency',
    id: input.residencyId,
    phoneNumber: { ...answer, label: knownLabel(cache, input.residencyId) },
  });
};

/** The answer doesn't say the label, and without one the whole residency would be asked for. */
function knownLabel(cache: Cache, residencyId: string) {
  const known = cache.resolve({ __typename: 'Residency', id: residencyId }, 'phoneNumber');
  const label = typeof known === 'string' && cache.resolve(known, 'label');
  return typeof label === 'string' ? label : null;
}

const saveContact: Update<typeof createOrUpdateEmergencyContact> = (
  { createOrUpdateEmergencyContact: answer },
  { input: { residencyId } },
  cache,
) => {
  if (answer?.__typename !== 'EmergencyContact') return;
  cache.link('Query', 'emergencyContact', { residencyId }, answer);
};

const addVehicle: Update<typeof createVehicle> = (
  { createVehicle: answer },
  { input: { residencyId } },
  cache,
) => {
  if (answer?.__typename !== 'Vehicle') return;
  cache.updateQuery({ query: vehiclesQuery, variables: { residencyId } }, (data) => {
    if (data?.vehicles.__typename !== 'Vehicles') return data;
    // Residents who refreshed the list before this answer came have it there already.
    const others = data.vehicles.vehicles.filter(({ id }) => id !== answer.id);
    return { vehicles: { ...data.vehicles, vehicles: [...others, answer] } };
  });
};

/** The answer doesn't say which one it is. */
const saveVehicle: Update<typeof updateVehicle> = (
  { updateVehicle: answer },
  { input: { vehicleId: id } },
  cache,
) => {
  if (answer?.__typename === 'Vehicle') cache.writeFragment(VehicleFragment, { ...answer, id });
};

export const propertyDetailsCache: CacheEntries = {
  updates: {
    createOrUpdateMailingAddress: saveAddress as UpdateResolver,
    createPhoneNumber: savePhoneNumber as UpdateResolver,
    createOrUpdateEmergencyContact: saveContact as UpdateResolver,
    createVehicle: addVehicle as UpdateResolver,
    updateVehicle: saveVehicle as UpdateResolver,
  },
};
