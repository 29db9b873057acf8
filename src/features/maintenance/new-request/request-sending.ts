import { CombinedError } from '@urql/core';
import { randomUUID } from 'expo-crypto';
import { askServer } from '@/shared/api/ask-server';
import { isSameText } from '@/shared/localization/same-text';
import { Datadog } from '@/shared/monitoring/datadog';
import { lookAfter, post } from '@/shared/outbox/outbox';
import {
  change,
  endOf,
  hasGoneOut,
  mayHaveArrived,
  outboxStore,
  remove,
  type Parcel,
} from '@/shared/outbox/parcels';
import {
  AT_ONCE_MS,
  forLooking,
  readOutcome,
  type Api,
  type Sending,
} from '@/shared/outbox/sending';
import { cancellationSending } from '../cancel/cancellation';
import { CreateMaintenanceRequest, GetRequestDescriptions } from './documents';
import { readDraft } from './intake-draft';
import type { MaintenanceRequestInput } from './request-answers';

export type CreatedRequest = { id: string };

/**
 * By this a request is known whose answer was lost: the description, and the ids that were there before,
 * where the server could list them.
 */
type Note = { description: string; earlierIds?: string[] };

const UNEXPECTED = 'There was an unexpected problem';

export const requestSending: Sending<MaintenanceRequestInput, CreatedRequest, Note> = {
  name: 'maintenance-request',
  takesAtMostMs: AT_ONCE_MS,
  isSecret: true,
  isUrgent: true,
  isAlwaysShown: true,

  note: async ({ description }, api) => ({
    description,
    earlierIds: await idsBefore(description, api),
  }),

  async send(request, { client, residencyId, inTime }) {
    const result = await client
      .mutation(CreateMaintenanceRequest, { input: { residencyId, request } }, inTime)
      .toPromise();
    const outcome = readOutcome(
      result,
      result.data?.createMaintenanceRequest,
      'CreateMaintenanceRequestResult',
    );
    if (outcome.is !== 'arrived') {
      const answer = result.data?.createMaintenanceRequest;
      const message = answer && 'message' in answer ? answer.message : UNEXPECTED;
      // Not with the request: it may hold the codes of doors and alarms.
      Datadog.logError(message, { residencyId, response: result.data });
    }
    return outcome;
  },

  async find({ description, earlierIds }, api) {
    const found = (await requestsWith(description, api)).find(
      ({ id }) => !earlierIds?.includes(id),
    );
    if (found && !earlierIds) throw new Error('It may be an earlier one of the same words');
    return found;
  },
};

/**
 * Without a network the request isn't sent. When only the list can't be read, it is, and is known by its
 * description alone.
 */
async function idsBefore(description: string, api: Api) {
  try {
    return (await requestsWith(description, api)).map(({ id }) => id);
  } catch (error) {
    if (error instanceof CombinedError && error.networkError) throw error;
    return undefined;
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
  return answer.requests.filter((request) => isSameText(request.description, description));
}

/** Whose requests, and of which home. */
export type Owner = { userId?: string; residencyId: string };

/** As for `useParcels`. A home has one at a time. */
export const scopeOf = ({ userId, residencyId }: Owner) =>
  `${[userId, residencyId, requestSending.name].join('/')}/`;

/** The last request, and those before it of which nobody knows whether they have arrived. */
export const findSent = (owner: Owner): Parcel[] =>
  outboxStore()
    .getState()
    .parcels.filter(({ scope }) => scope === scopeOf(owner));

/** An earlier request, if nobody could find out about it and it has arrived since. */
async function findArrived(owner: Owner, client: Api['client']): Promise<Parcel | undefined> {
  const { residencyId } = owner;
  if (findSent(owner).some(hasGoneOut)) {
    await lookAfter(requestSending, scopeOf(owner), { client, residencyId });
  }
  const arrived = findSent(owner).filter(({ status }) => status === 'arrived');
  return arrived.find((sent) => !isOutdated(owner, sent)) ?? arrived[0];
}

/** Each intake has a flow of its own, also when it goes on with what an earlier one was told. */
const isSameRequest = (one: MaintenanceRequestInput | undefined, other: MaintenanceRequestInput) =>
  JSON.stringify({ ...one, flowId: '' }) === JSON.stringify({ ...other, flowId: '' });

/**
 * The resident has changed an answer since this went out. If it has arrived, it isn't what they want any more. The
 * draft says so, for the phone doesn't keep what was sent.
 */
export const isOutdated = (owner: Owner, { id }: Parcel) => readDraft(owner).outdated.includes(id);

/**
 * When the last request has arrived after all, but with other answers than now, it is cancelled: it may let
 * somebody in who isn't to come.
 */
async function withdraw({ id }: CreatedRequest, api: Api) {
  const cancellation = { maintenanceRequestId: id, reason: 'Sent again with other answers' };
  const inTime = { timeLimitMs: AT_ONCE_MS };
  const outcome = await cancellationSending.send(cancellation, { ...api, inTime });
  if (outcome.is !== 'arrived') throw outcome.error;
}

/** What nobody knew of may have arrived as well, and is withdrawn once the server has the new one. */
async function withdrawLost(lost: Parcel[], { id }: CreatedRequest, api: Api) {
  for (const { sent } of lost) {
    const { description, earlierIds } = sent as Note;
    const others = { description, earlierIds: earlierIds && [...earlierIds, id] };
    const found = await requestSending.find!(others, api);
    if (found) await withdraw(found, api);
  }
}

/**
 * Sends a request and settles when it is known what became of it. It goes on without whoever waits here:
 * then the lists say how it ended.
 */
export async function sendRequest(
  request: MaintenanceRequestInput,
  { userId, client, residencyId }: Api & Owner,
): Promise<CreatedRequest> {
  const owner = { userId, residencyId };
  const api = { client, residencyId };
  const changeSent = (changes: Partial<Parcel>) => {
    for (const { id } of findSent(owner)) change(id, changes);
  };
  // Until the new one is in the outbox, the earlier ones stand for it.
  changeSent({ sender: request.flowId, isTold: undefined });
  try {
    return await replaceEarlier(request, owner, api);
  } finally {
    changeSent({ sender: '' });
  }
}

async function replaceEarlier(request: MaintenanceRequestInput, owner: Owner, api: Api) {
  const earlier = await findArrived(owner, api.client);
  if (earlier) {
    const created = earlier.answer as CreatedRequest;
    const content = earlier.content as MaintenanceRequestInput | undefined;
    if (!isOutdated(owner, earlier) || isSameRequest(content, request)) return created;
    await withdraw(created, api);
    remove(earlier.id);
  }
  const lost = findSent(owner).filter((sent) => mayHaveArrived(sent) && isOutdated(owner, sent));
  const parcel = {
    id: randomUUID(),
    scope: scopeOf(owner),
    content: request,
    sender: request.flowId,
  };
  if (!post(requestSending, parcel, api)) throw new Error('Another request is under way');
  const end = await endOf(parcel.id);
  if (end?.status !== 'arrived') throw end?.error ?? new Error('Given up');
  const created = end.answer as CreatedRequest;
  // The resident has read that they may have arrived: when the server can't be asked now either, that is all.
  withdrawLost(lost, created, api).catch(() => {});
  return created;
}
