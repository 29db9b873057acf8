import type { Client } from '@urql/core';
import { askFirstQuestions } from '@/shared/api/first-questions';
import { graphql } from '@/shared/api/graphql';
import { graphqlClientStore } from '@/shared/api/graphql-client-store';
import { AuthError } from '@/shared/errors/errors';
import { Datadog } from '@/shared/monitoring/datadog';
import { hideInReports } from '@/shared/platform/private-texts';
import { withTimeLimit } from '@/shared/platform/time-awake';
import { getLastHome, getSelectedUnitForUser } from './auth-storage';
import { getUserIdFromToken } from './tokens';
import { pickDefaultUnit, pickUnitForType, unitRequestOf, UnitType, type Unit } from './units';

const unitsQuery = graphql(`
  query Units {
    units {
      __typename
      ... on Units {
        units {
          id
          residencyId
          status
          address {
            address1
            address2
            city
            state
            postalCode
            country
          }
          category
          vhostUrl
        }
        filteredUnits {
          uuid
          reasons
        }
      }
      ... on GenericProblem {
        message
      }
    }
  }
`);

type Answer = NonNullable<Awaited<ReturnType<typeof queryUnits>>['data']>;
type UnitsAnswer = Extract<Answer['units'], { __typename: 'Units' }>;
type ServerUnit = UnitsAnswer['units'][number];

/**
 * The units of whoever is signed in. Any answer but the list fails: it says nothing about the resident,
 * and the session asks again.
 */
export async function getUnits(client: Client) {
  const { data, error } = await withTimeLimit((signal) => queryUnits(client, signal));
  const answer = data?.units;
  // One broken home comes with an error beside the others.
  if (answer?.__typename !== 'Units') throw error ?? new AuthError('The API names no units');
  const units = normalizeUnits(answer);
  // Who has homes isn't without one because their addresses can't be told.
  if (error && units.length === 0) throw error;
  hideInReports(units.map(({ address }) => [address.address1, address.address2]));
  return { units, filteredUnits: answer.filteredUnits };
}

const queryUnits = (client: Client, signal: AbortSignal) =>
  client
    .query(
      unitsQuery,
      {},
      {
        customHeaders: { 'X-Bypass-User-Lookup': 'true' },
        // A phone opens few connections to one server: a request that is given up must free its own.
        fetch: (url, init) => fetch(url, { ...init, signal }),
      },
    )
    .toPromise();

export const normalizeUnits = ({ units }: UnitsAnswer): Unit[] =>
  units.flatMap((unit) => normalizeUnit(unit) ?? []);

function normalizeUnit(unit: ServerUnit): Unit | undefined {
  const { id: uuid, residencyId, status, address, category, vhostUrl } = unit;
  if (!address) return undefined;
  // An older app doesn't know how to open what a newer server names.
  if (!(category in UnitType)) {
    Datadog.logWarn('Unit: Left out a unit of an unknown category', { unit: { uuid, category } });
    return undefined;
  }
  return { category, uuid, residencyId: residencyId ?? undefined, status, address, vhostUrl };
}

export type UnitChoice = {
  units: Unit[];
  selectedUnitUuid: string | null;
  showUnitSelector: boolean;
};

/** Loads the units and chooses the one to open: what the app was opened with decides, else the last. */
export async function fetchUnits({
  initialRoute,
  idToken,
  selectedUnitUuid,
  known,
}: {
  initialRoute: string | null;
  idToken: string | null;
  selectedUnitUuid: string | null;
  /** What the session has just been told while it waited for its servers. */
  known: Unit[];
}): Promise<UnitChoice> {
  const remembered = idToken ? getSelectedUnitForUser(getUserIdFromToken(idToken)) : null;
  const { client } = graphqlClientStore.getState();
  if (!client) throw new AuthError('Not signed in');
  const asked = known.length > 0 ? { units: known, filteredUnits: [] } : getUnits(client);
  const lastHome = getLastHome();
  if (lastHome) askFirstQuestions(client, lastHome);
  const { units, filteredUnits } = await asked;
  if (units.length === 0) {
    Datadog.logError('Auth: fetchUnits returned no units', { filteredUnits });
  }

  return { units, ...chooseUnit({ units, initialRoute, remembered, selectedUnitUuid }) };
}

export function chooseUnit({
  units,
  initialRoute = null,
  remembered = null,
  selectedUnitUuid = null,
}: {
  units: Unit[];
  initialRoute?: string | null;
  remembered?: string | null;
  selectedUnitUuid?: string | null;
}): Omit<UnitChoice, 'units'> {
  if (units.some(({ uuid }) => uuid === selectedUnitUuid)) {
    return { selectedUnitUuid, showUnitSelector: false };
  }
  if (initialRoute === null) {
    const selected = pickDefaultUnit(units, remembered)?.uuid ?? null;
    return {
      selectedUnitUuid: selected,
      showUnitSelector: units.length > 1 && selected !== remembered,
    };
  }
  const last = units.find(({ uuid }) => uuid === remembered);
  const pick =
    pickUnitForType(unitRequestOf(initialRoute, last?.category), remembered, units) ??
    pickDefaultUnit(units, remembered);
  return { selectedUnitUuid: pick?.uuid ?? null, showUnitSelector: false };
}
