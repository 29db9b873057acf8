import { askAside } from '@/shared/api/ask-aside';
import { askServer } from '@/shared/api/ask-server';
import { graphql } from '@/shared/api/graphql';
import { isSameText } from '@/shared/localization/same-text';
import { AT_ONCE_MS, forLooking, sendMutation, type Sending } from '@/shared/outbox/sending';
import { trimmed } from '../editor/trimmed';
import type { Edited } from '../editor/use-editor';
import { VehicleFragment, vehiclesQuery } from './use-vehicles';
import type { VehicleValues } from './vehicle-schema';

export const updateVehicle = graphql(`
  mutation UpdateVehicle($input: UpdateVehicleInput!) {
    updateVehicle(input: $input) {
      __typename
      ... on Vehicle {
        model
        make
        licensePlate
        color
        year
        permitNumber
      }
      ... on Problem {
        message
      }
    }
  }
`);

export const createVehicle = graphql(
  `
    mutation createVehicle($input: CreateVehicleInput!) {
      createVehicle(input: $input) {
        __typename
        ...VehicleFragment
        ... on GenericProblem {
          message
        }
      }
    }
  `,
  [VehicleFragment],
);

const inputOf = ({ licensePlate: licenseNumber, ...values }: VehicleValues) => ({
  ...values,
  licenseNumber,
});

type EditedVehicle = Edited<VehicleValues> & { vehicleId: string; permitNumber: string };

export const vehicleSaving: Sending<EditedVehicle, unknown> = {
  name: 'vehicle',
  isIdempotent: true,
  send({ residencyId, vehicleId, permitNumber, values }, api) {
    const input = { residencyId, vehicleId, ...inputOf(values), permitNumber };
    return sendMutation(api, updateVehicle, { input }, 'Vehicle');
  },
};

type NewVehicle = Edited<VehicleValues>;

/** The vehicles that the home is known to have had before are left out: somebody may own two of the same. */
type Note = NewVehicle & { known: string[] };

export const vehicleCreation: Sending<NewVehicle, unknown, Note> = {
  name: 'new-vehicle',
  // Residents can't remove a second one.
  takesAtMostMs: AT_ONCE_MS,
  async note(vehicle, { client }) {
    const { residencyId } = vehicle;
    const vehicles = (await askAside(client, vehiclesQuery, { residencyId }))?.vehicles;
    const known = vehicles?.__typename === 'Vehicles' ? vehicles.vehicles : [];
    return { ...vehicle, known: known.map(({ id }) => id) };
  },
  send({ residencyId, values }, api) {
    const request = { ...inputOf(trimmed(values)), permitNumber: '' };
    return sendMutation(api, createVehicle, { input: { residencyId, request } }, 'Vehicle');
  },
  async find({ residencyId, values, known }, { client }) {
    const { vehicles } = await askServer(client, vehiclesQuery, { residencyId }, forLooking);
    if (vehicles.__typename !== 'Vehicles') throw new Error(vehicles.__typename);
    return vehicles.vehicles.find(
      (vehicle) =>
        !known.includes(vehicle.id) &&
        (Object.keys(values) as (keyof VehicleValues)[]).every((name) =>
          isSameText(vehicle[name] ?? '', values[name]),
        ),
    );
  },
};
