import { tellUnseenChange } from '@/shared/api/unseen-change';
import { hasNetwork } from '@/shared/platform/connection';
import { lookUntilKnown } from './look-until-known';
import {
  allParcels,
  change,
  hasGoneOut,
  isUnderWay,
  mayHaveArrived,
  outboxStore,
  parcelOf,
  write,
  type Parcel,
} from './parcels';
import { AT_ONCE_MS, type AnySending, type Api, type Outcome, type Sending } from './sending';

/**
 * Moves what has failed to another scope: when another message has begun the conversation, it goes on there.
 */
export const readdress = <Content>(
  from: string,
  to: string,
  rewrite: (content: Content) => Content,
) =>
  write(
    allParcels().map((parcel) =>
      parcel.scope === from && parcel.status === 'failed'
        ? { ...parcel, scope: to, content: rewrite(parcel.content as Content) }
        : parcel,
    ),
  );

/** Sends something. While another of its scope is under way, it does nothing and gives false. */
export function post<Content, Note>(
  sending: Sending<Content, unknown, Note>,
  parcel: Pick<Parcel<Content>, 'id' | 'scope' | 'content' | 'sender'>,
  api: Api,
): boolean {
  const { canWait, isOneOfMany, isAlwaysShown, isSecret } = sending;
  const others = allParcels().filter(({ scope }) => scope === parcel.scope);
  if (!canWait && others.some(isUnderWay)) return false;
  const replaced = isOneOfMany ? [] : others.filter(({ status }) => status !== 'sending');
  write([
    ...allParcels().filter((other) => !replaced.includes(other)),
    { ...parcel, status: 'sending', isOneOfMany, isAlwaysShown, isSecret },
  ]);
  void carry(sending, parcel, api);
  return true;
}

/** By their ids, the parcels that the app is sending or asking the server about right now. */
const inHand = new Map<string, Promise<void>>();

/**
 * Sends a parcel, or asks about it, until its end is known, also when its screen is closed by then. A second
 * call for the same parcel waits for the first.
 */
function bringToEnd(
  id: string,
  changes: Partial<Parcel>,
  way: () => Promise<Outcome<unknown>>,
): Promise<void> {
  const known = inHand.get(id);
  if (known) return known;
  change(id, changes);
  const end = way().then((outcome) => {
    inHand.delete(id);
    settle(id, outcome);
  });
  inHand.set(id, end);
  return end;
}

/** Sends a parcel for a screen, for the first time or once more. */
export async function carry(
  sending: AnySending,
  { id, sender }: Pick<Parcel, 'id' | 'sender'>,
  api: Api,
) {
  // While the app still asks the server about the last try, wait: it may have arrived.
  if (parcelOf(id)?.status === 'failed') await inHand.get(id);
  if (parcelOf(id)?.status === 'arrived') return;
  await bringToEnd(
    id,
    { status: 'sending', error: undefined, isTold: undefined, sender },
    async () => {
      const earlier = parcelOf(id);
      // When the last try ended without an answer, it may have arrived since: ask before sending it again.
      const found =
        earlier && hasGoneOut(earlier) ? await lookUntilKnown(sending, id, api) : undefined;
      return found?.is === 'arrived' ? found : dispatch(sending, id, api);
    },
  );
}

async function dispatch(sending: AnySending, id: string, api: Api): Promise<Outcome<unknown>> {
  await itsTurn(id);
  const refused = (error: Error) => ({ is: 'refused', error }) as const;
  const parcel = parcelOf(id);
  if (!parcel) return refused(givenUp());
  const content = parcel.content as never;
  let sent: unknown;
  try {
    await sending.prepare?.(content, api);
    sent = sending.note ? await sending.note(content, api) : content;
  } catch (error) {
    return refused(error as Error);
  }
  // Meanwhile the resident may have let go of it, or signed out.
  if (!parcelOf(id)) return refused(givenUp());

  const { takesAtMostMs = AT_ONCE_MS } = sending;
  change(id, { sent, isOverAt: Date.now() + takesAtMostMs });
  // The request ends before the server's time is over: while the result may still come, the app can ask for
  // it.
  const inTime = { timeLimitMs: (takesAtMostMs * 2) / 3 };
  // To make a note, the server was asked: so there is a network.
  const canGoOut = sending.note !== undefined || (await hasNetwork());
  const outcome = await sending
    .send(content, { ...api, inTime } as never)
    .catch((error: Error) => ({ is: 'unknown', error }) as const);
  if (outcome.is !== 'unknown') return outcome;
  if (!canGoOut) return refused(outcome.error);
  const end = await lookUntilKnown(sending, id, api, outcome.error);
  // Screens read their data again, arrived or not: what they have read meanwhile may be older or newer than
  // this.
  tellUnseenChange();
  return end;
}

const givenUp = () => new Error('Given up');

/** Resolves when no earlier parcel of its scope is being sent. */
const itsTurn = (id: string) =>
  new Promise<void>((resolve) => {
    const check = () => {
      const parcels = allParcels();
      const place = parcels.findIndex((parcel) => parcel.id === id);
      const isBehind = parcels
        .slice(0, Math.max(place, 0))
        .some(({ scope, status }) => scope === parcels[place]?.scope && status === 'sending');
      if (isBehind) return;
      stopFollowing();
      resolve();
    };
    const stopFollowing = outboxStore().subscribe(check);
    check();
  });

/**
 * Finds out what became of the parcels that are left from before the app ended, or from when the server
 * couldn't be asked.
 */
export async function lookAfter(sending: AnySending, scope: string, api: Api) {
  const left = allParcels().filter(
    (parcel) =>
      parcel.scope === scope &&
      (parcel.status === 'sending' || (mayHaveArrived(parcel) && sending.find)),
  );
  await Promise.all(
    left.map((parcel) =>
      bringToEnd(parcel.id, {}, async () => {
        if (!hasGoneOut(parcel))
          return { is: 'refused', error: new Error('The app ended before it went out') };
        const end = await lookUntilKnown(sending, parcel.id, api);
        if (end.is !== 'unknown') tellUnseenChange();
        return end;
      }),
    ),
  );
}

function settle(id: string, outcome: Outcome<unknown>) {
  const known = { sent: undefined, isOverAt: undefined, isInDoubt: undefined };
  if (outcome.is === 'arrived') {
    change(id, { ...known, status: 'arrived', answer: outcome.answer });
  } else if (outcome.is === 'refused') {
    change(id, { ...known, status: 'failed', error: outcome.error });
  } else {
    change(id, { status: 'failed', error: outcome.error, isInDoubt: undefined });
  }
}

/**
 * When a screen opens, it takes the place of the one that has sent: it says how that ended. A failure that
 * was said already is dropped.
 */
export const takeOver = (scope: string, sender: string) =>
  write(
    allParcels().flatMap((parcel) => {
      if (parcel.scope !== scope || parcel.sender === sender) return parcel;
      if (parcel.status === 'arrived' && !parcel.isAlwaysShown) return parcel;
      const isDone =
        parcel.status === 'failed' &&
        !mayHaveArrived(parcel) &&
        parcel.isTold &&
        !parcel.isOneOfMany;
      return isDone ? [] : { ...parcel, sender };
    }),
  );
