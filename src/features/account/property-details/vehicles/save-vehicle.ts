import type { Client } from '@urql/core';
import { askServer } from '@/shared/api/ask-server';
import { graphql } from '@/shared/api/graphql';
import { readOutcome, type Sending } from '@/shared/outbox/sending';
import type { Edited } from '../editor/use-editor';
import { vehiclesQuery, type Vehicle } from './use-vehicles';
import { vehicleValues, type VehicleValues } from './vehicle-schema';

const updateVehicle = graphql(`
  mutation UpdateVehicle($input: UpdateVehicleInput!) {
    updateVehicle(input: $input) {
      __typename
      ... on Vehicle {
        id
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

export const createVehicle = graphql(`
  mutation createVehicle($input: CreateVehicleInput!) {
    createVehicle(input: $input) {
      __typename
      ... on Vehicle {
        id
        make
        model
        licensePlate
        color
        year
        permitNumber
      }
      ... on GenericProblem {
        message
      }
    }
  }
`);

type EditedVehicle = Edited<VehicleValues> & { vehicleId: string; permitNumber: string };

async function update(client: Client, edited: EditedVehicle) {
  const { residencyId, vehicleId, permitNumber, values } = edited;
  const { licensePlate: licenseNumber, ...rest } = values;
  const input = { residencyId, vehicleId, ...rest, licenseNumber, permitNumber };
  const result = await client.mutation(updateVehicle, { input }).toPromise();
  return readOutcome(result, result.data?.updateVehicle, 'Vehicle');
}

export const vehicleSaving: Sending<EditedVehicle, unknown> = {
  name: 'vehicle',
  isCorrection: true,
  send: (edited, { client }) => update(client, edited),
};

type NewVehicle = Edited<VehicleValues> & {
  /** The vehicles that the home had when the editor was opened, by their ids. */
  known: string[];
  /** Those that it has now, as far as the phone knows. */
  listed: Vehicle[];
};

const trim = (values: VehicleValues): VehicleValues => ({
  make: values.make.trim(),
  model: values.model.trim(),
  color: values.color.trim(),
  licensePlate: values.licensePlate.trim(),
  year: values.year.trim(),
});

const isSame = (one: VehicleValues, other: VehicleValues) =>
  JSON.stringify(trim(one)) === JSON.stringify(trim(other));

// Together they stay under the half minute that one waits for an answer.
const forSending = { timeLimitMs: 18_000 };
const forLooking = { timeLimitMs: 10_000 };

/**
 * Adds one vehicle, for one screen: a try whose answer was lost may have added it already. Then that one is
 * the saved one, with what the resident has corrected since.
 */
export function vehicleCreation(): Sending<NewVehicle, unknown> {
  const tried: VehicleValues[] = [];
  let before: string[] | undefined;

  const findNew = (vehicles: readonly Vehicle[], wanted: VehicleValues[]) =>
    vehicles.find(
      (vehicle) =>
        !before?.includes(vehicle.id) &&
        wanted.some((values) => isSame(vehicleValues(vehicle), values)),
    );
  const findAdded = async (client: Client, residencyId: string, wanted: VehicleValues[]) => {
    const { vehicles: answer } = await askServer(
      client,
      vehiclesQuery,
      { residencyId },
      forLooking,
    );
    if (answer.__typename !== 'Vehicles') throw new Error(answer.__typename);
    return findNew(answer.vehicles, wanted);
  };

  return {
    name: 'new-vehicle',
    isCorrection: true,

    async send({ residencyId, values, known, listed }, { client }) {
      before ??= known;
      // The try of an editor that was closed may have turned out to have added it, too.
      const added =
        tried.length > 0 ? await findAdded(client, residencyId, tried) : findNew(listed, [values]);
      tried.push(values);
      if (added) {
        const permitNumber = added.permitNumber ?? '';
        const corrected = { residencyId, vehicleId: added.id, permitNumber, values: trim(values) };
        return update(client, corrected);
      }
      const { licensePlate: licenseNumber, ...rest } = trim(values);
      const input = { residencyId, request: { ...rest, licenseNumber, permitNumber: '' } };
      const result = await client.mutation(createVehicle, { input }, forSending).toPromise();
      return readOutcome(result, result.data?.createVehicle, 'Vehicle');
    },

    find: ({ residencyId, values }, { client }) => findAdded(client, residencyId, [values]),
  };
}
