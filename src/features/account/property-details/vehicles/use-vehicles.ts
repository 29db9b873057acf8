import type { ResultOf } from 'gql.tada';
import { graphql } from '@/shared/api/graphql';
import { useAnswer } from '@/shared/api/use-answer';

/** All that the app reads of a vehicle, also of one that it has just saved. */
export const VehicleFragment = graphql(`
  fragment VehicleFragment on Vehicle {
    id
    make
    model
    licensePlate
    color
    year
    permitNumber
  }
`);

export type Vehicle = ResultOf<typeof VehicleFragment>;

export const vehiclesQuery = graphql(
  `
    query getVehicles($residencyId: ID!) {
      vehicles(residencyId: $residencyId) {
        __typename
        ... on Vehicles {
          vehicles {
            ...VehicleFragment
          }
        }
        ... on Problem {
          message
        }
      }
    }
  `,
  [VehicleFragment],
);

const none: Vehicle[] = [];

/** The vehicles of a home. None while they aren't known. */
export function useVehicles(residencyId: string) {
  const answer = useAnswer({
    query: vehiclesQuery,
    variables: { residencyId },
    orThrow: false,
  });
  return { ...answer, vehicles: answer.data?.vehicles.vehicles ?? none };
}

export function useVehicle(id: string, residencyId: string) {
  const { vehicles, ...answer } = useVehicles(residencyId);
  return { ...answer, vehicle: vehicles.find((vehicle) => vehicle.id === id) ?? null };
}
