import { CombinedError } from '@urql/core';
import { randomUUID } from 'expo-crypto';
import { askServer } from '@/shared/api/ask-server';
import { Datadog } from '@/shared/monitoring/datadog';
import { outboxStore, post, type Parcel } from '@/shared/outbox/outbox';
import { readOutcome, type Api, type Sending } from '@/shared/outbox/sending';
import { CreateMaintenanceRequest, GetRequestDescriptions } from './documents';
import type { MaintenanceRequestInput } from './request-answers';

export type CreatedRequest = { id: string };

/** By this a request is known whose answer was lost: the description, and the ids that were there before. */
type Note = { description: string; earlierIds: string[] };

// Together they stay under the half minute that one waits for an answer.
const forSending = { timeLimitMs: 14_000 };
const forLooking = { timeLimitMs: 7_000 };

const UNEXPECTED = 'There was an unexpected problem';

export const requestSending: Sending<MaintenanceRequestInput, CreatedRequest, Note> = {
  name: 'maintenance-request',
  isKept: true,

  note: async ({ description }, api, earlier) =>
    earlier ?? { description, earlierIds: await idsBefore(description, api) },

  async send(request, { client, residencyId }) {
    // It may hold the codes of doors and alarms.
    const { specialInstructions } = request;
    const result = await client
      .mutation(
        CreateMaintenanceRequest,
        { input: { residencyId, request } },
        { ...forSending, secret: specialInstructions ?? undefined },
      )
      .toPromise();
    const outcome = readOutcome(
      result,
      result.data?.createMaintenanceRequest,
      'CreateMaintenanceRequestResult',
    );
    if (outcome.is !== 'arrived') {
      const answer = result.data?.createMaintenanceRequest;
      const message = answer && 'message' in answer ? answer.message : UNEXPECTED;
      Datadog.logError(message, {
        params: {
          residencyId,
          request: { ...request, specialInstructions: specialInstructions && '…' },
        },
        response: result.data,
      });
    }
    return outcome;
  },

  find: async ({ description, earlierIds }, api) =>
    (await requestsWith(description, api)).find(({ id }) => !earlierIds.includes(id)),
};

/** Without a network nothing goes out. A server that can't list requests may still take one. */
async function idsBefore(description: string, api: Api) {
  try {
    return (await requestsWith(description, api)).map(({ id }) => id);
  } catch (error) {
    if (error instanceof CombinedError && error.networkError) throw error;
    return [];
  }
}

async function requestsWith(description: string, { client, residencyId }: Api) {
  const { maintenanceRequests: answer } = await askServer(
    client,
    GetRequestDescriptions,
    { residencyId },
    forLooking,
  );
  if (answer.__typename !== 'MaintenanceRequests') throw new Error(answer.__typename);
  return answer.requests.filter((request) => request.description.trim() === description);
}

/** Whose requests, and of which home. */
export type Owner = { userId?: string; residencyId: string };

export const scopeOf = ({ userId, residencyId }: Owner, description = '') =>
  [userId, residencyId, requestSending.name, description].join('/');

export const findSent = (owner: Owner, description: string) =>
  outboxStore()
    .getState()
    .parcels.find(({ scope }) => scope === scopeOf(owner, description));

/** Waits until it is known what became of it. */
export const settled = (owner: Owner, description: string) =>
  new Promise<Parcel | undefined>((resolve) => {
    const check = () => {
      const parcel = findSent(owner, description);
      if (parcel?.status === 'sending') return;
      stopFollowing();
      resolve(parcel);
    };
    const stopFollowing = outboxStore().subscribe(check);
    check();
  });

/**
 * Sends a request, once for its description, and settles when it is known what became of it. It goes on
 * without whoever waits here: then the lists say how it ended.
 */
export async function sendRequest(
  request: MaintenanceRequestInput,
  { userId, client, residencyId }: Api & Owner,
): Promise<CreatedRequest> {
  const owner = { userId, residencyId };
  const { description, flowId: sender } = request;
  const id = randomUUID();
  awaitEnd({ id });
  post(
    requestSending,
    { id, scope: scopeOf(owner, description), content: request, sender },
    { client, residencyId },
  );
  const parcel = await settled(owner, description);
  if (parcel?.status === 'arrived') return parcel.answer as CreatedRequest;
  throw parcel?.error ?? new Error('Given up');
}

// A failure is told once, and only by the run of the app in which it came.
const awaited = new Set<string>();
export const awaitEnd = ({ id }: Pick<Parcel, 'id'>) => void awaited.add(id);

/** Gives false when the resident knows already. */
export const tellFailure = ({ id }: Pick<Parcel, 'id'>) => awaited.delete(id);
