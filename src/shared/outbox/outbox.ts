import { createStore, type StoreApi } from 'zustand';
import { Datadog } from '@/shared/monitoring/datadog';
import { ResidentStorer } from '@/shared/storage/resident-storer';
import type { Api, Outcome, Sending } from './sending';

/** Something that a resident has sent, until the server is known to have it. */
export type Parcel<Content = unknown> = {
  id: string;
  /** Whose it is, for which home, of which kind, and what it is about. */
  scope: string;
  content: Content;
  /** "arrived" only until its screen has heard of it. */
  status: 'sending' | 'failed' | 'arrived';
  /** What the server may have got although no answer came: looked for before anything is sent again. */
  doubt?: unknown;
  /** The server said that it hasn't got that. It may still come: the next try asks again. */
  isMissing?: boolean;
  isKept: boolean;
  /** Its kind takes notes: see there what that means. */
  isNoted?: boolean;
  /** The screen that waits for the answer. */
  sender: string;
  error?: Error;
  answer?: unknown;
};

/** A parcel's scope names its kind, so the two always fit. */
type AnySending = Omit<Sending<never, unknown, never>, 'note'> & {
  note?: (content: never, api: Api, earlier?: never) => Promise<unknown>;
};

const KEY = 'outbox';
let store: StoreApi<{ parcels: Parcel[] }> | undefined;

/** What was under way when the app last ended is "sending" until `lookAfter` has found out more. */
export const outboxStore = () => (store ??= createStore(() => ({ parcels: readKept() })));

function readKept(): Parcel[] {
  ResidentStorer.onClear(() => store?.setState({ parcels: [] }));
  try {
    const kept: Parcel[] = JSON.parse(ResidentStorer.getItem(KEY) ?? '[]');
    // The screens of the last run are gone.
    return kept.map((parcel) => ({ ...parcel, sender: '' }));
  } catch {
    return [];
  }
}

const allParcels = () => outboxStore().getState().parcels;

/** What the phone writes down of a parcel, if anything. */
function toKept(parcel: Parcel): Parcel[] {
  const { isKept, isNoted, status, doubt } = parcel;
  if (!isKept) return [];
  if (!isNoted) return status === 'arrived' ? [] : [parcel];
  // Of what is known to have come to nothing, no note is needed.
  return status === 'failed' && doubt === undefined ? [] : [{ ...parcel, content: undefined }];
}

function write(parcels: Parcel[]) {
  outboxStore().setState({ parcels });
  const kept = parcels.flatMap(toKept);
  try {
    if (kept.length === 0) ResidentStorer.removeItem(KEY);
    else ResidentStorer.setItem(KEY, JSON.stringify(kept));
  } catch (error) {
    // A full phone keeps nobody from sending.
    Datadog.logError('Outbox: Failed to keep what was sent', { error });
  }
}

const change = (id: string, changes: Partial<Parcel>) =>
  write(allParcels().map((parcel) => (parcel.id === id ? { ...parcel, ...changes } : parcel)));

export const remove = (id: string) => write(allParcels().filter((parcel) => parcel.id !== id));

/** What has failed belongs elsewhere from now on, as with a conversation that another message has begun. */
export const readdress = <Content>(
  from: string,
  to: string,
  change: (content: Content) => Content,
) =>
  write(
    allParcels().map((parcel) =>
      parcel.scope === from && parcel.status === 'failed'
        ? { ...parcel, scope: to, content: change(parcel.content as Content) }
        : parcel,
    ),
  );

/** The parcels that this run of the app is sending. */
const carried = new Set<string>();
/** Those that it is only looking for. */
const soughtAfter = new Set<string>();

/** Of what is noted, also the answer has to be dealt with before anything else can be sent. */
export const isUnderWay = ({ status, isNoted }: Parcel) =>
  status === 'sending' || (status === 'arrived' && isNoted === true);

/** Takes something to send. Does nothing, and gives false, while another of its scope is under way. */
export function post<Content, Note>(
  sending: Sending<Content, unknown, Note>,
  parcel: Pick<Parcel<Content>, 'id' | 'scope' | 'content' | 'sender'>,
  api: Api,
): boolean {
  const others = allParcels().filter(({ scope }) => scope === parcel.scope);
  if (others.some(isUnderWay)) return false;
  const replaced = sending.isOneOfMany ? [] : others;
  const former = replaced.find((other) => other.doubt !== undefined)?.doubt;
  const doubt = former !== undefined && sending.isCorrection ? parcel.content : former;
  write([
    ...allParcels().filter((other) => !replaced.includes(other)),
    {
      ...parcel,
      doubt,
      isKept: sending.isKept ?? false,
      isNoted: sending.note !== undefined,
      status: 'sending',
    },
  ]);
  void carry(sending, parcel, api);
  return true;
}

/**
 * The screen in front hears of what is still under way, or kept until the server has it, as if it had
 * sent that itself. Other old failures don't concern it.
 */
export const takeOver = (scope: string, sender: string) =>
  write(
    allParcels().flatMap((parcel) => {
      if (parcel.scope !== scope || parcel.sender === sender) return parcel;
      if (parcel.status === 'sending' || parcel.isKept) return { ...parcel, sender };
      return parcel.doubt !== undefined ? parcel : [];
    }),
  );

/** Sends a parcel for a screen, once it is certain that the server hasn't got it yet. */
export async function carry(
  sending: AnySending,
  { id, sender }: Pick<Parcel, 'id' | 'sender'>,
  api: Api,
) {
  const parcel = allParcels().find((known) => known.id === id);
  if (!parcel || carried.has(id)) return;
  carried.add(id);
  change(id, { status: 'sending', error: undefined, sender });
  const outcome =
    (await look(sending, parcel.doubt, api)) ??
    (await dispatch(sending, parcel, api).catch(unknown));
  carried.delete(id);
  settle(id, outcome);
}

async function dispatch(sending: AnySending, parcel: Parcel, api: Api): Promise<Outcome<unknown>> {
  const content = parcel.content as never;
  const earlier = parcel.doubt as never;
  const sent = sending.note ? await sending.note(content, api, earlier) : content;
  // Meanwhile the resident may have let go of it, or signed out.
  if (allParcels().every(({ id }) => id !== parcel.id)) throw new Error('Given up');
  change(parcel.id, { doubt: sent, isMissing: false });
  const outcome = await sending.send(content, api).catch(unknown);
  if (outcome.is === 'unknown') {
    const found = await look(sending, sent, api);
    change(parcel.id, { isMissing: !found });
    return found ?? outcome;
  }
  // A refusal says nothing of a payment before it that was lost.
  return outcome.is === 'refused' && sending.note && earlier ? unknown(outcome.error) : outcome;
}

/** Finds out what became of parcels that nobody carries: the app ended, or the answer was lost. */
export async function lookAfter(sending: AnySending, scope: string, api: Api) {
  const left = allParcels().filter(
    (parcel) =>
      parcel.scope === scope &&
      !carried.has(parcel.id) &&
      !soughtAfter.has(parcel.id) &&
      (parcel.status === 'sending' ||
        (parcel.status === 'failed' &&
          parcel.doubt !== undefined &&
          (!parcel.isMissing || parcel.isNoted))),
  );
  for (const { id } of left) soughtAfter.add(id);
  for (const { id, doubt, status, error = new Error('The app ended before the answer') } of left) {
    const outcome = await look(sending, doubt, api);
    soughtAfter.delete(id);
    // It may have been tried again meanwhile, which tells more.
    const isLeft = allParcels().some((parcel) => parcel.id === id && parcel.status === status);
    if (!isLeft || carried.has(id)) continue;
    change(id, { isMissing: !outcome });
    settle(id, outcome ?? unknown(error));
  }
}

const unknown = (error: Error) => ({ is: 'unknown', error }) as const;

/** Undefined: the server hasn't got it. */
async function look(
  { find }: AnySending,
  doubt: unknown,
  api: Api,
): Promise<Outcome<unknown> | undefined> {
  if (doubt === undefined || !find) return undefined;
  try {
    const answer = await find(doubt as never, api);
    return answer === undefined ? undefined : { is: 'arrived', answer };
  } catch (error) {
    return unknown(error as Error);
  }
}

function settle(id: string, outcome: Outcome<unknown>) {
  if (outcome.is === 'arrived') {
    return change(id, { status: 'arrived', answer: outcome.answer, doubt: undefined });
  }
  const { is, error } = outcome;
  return change(id, { status: 'failed', error, ...(is === 'refused' && { doubt: undefined }) });
}
