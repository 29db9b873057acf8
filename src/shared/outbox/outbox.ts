import { SLOW_ANSWER_MS } from '@/shared/platform/time-awake';
import { tellUnseenChange } from '@/shared/api/unseen-change';
import { hasNetwork } from '@/shared/platform/connection';
import { lookUntilKnown, type InHand } from './look-until-known';
import {
  allParcels,
  change,
  hasGoneOut,
  isUnderWay,
  mayHaveArrived,
  outboxStore,
  parcelOf,
  remove,
  write,
  type Parcel,
} from './parcels';
import { sendUntilAnswered } from './send-until-answered';
import { AT_ONCE_MS, type AnySending, type Api, type Outcome, type Sending } from './sending';
import { isFromServer, isUnread } from './what-errors-mean';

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
  const { canWait, isOneOfMany, isAlwaysShown, isSecret, isIdempotent } = sending;
  const others = allParcels().filter(({ scope }) => scope === parcel.scope);
  if (!canWait && others.some(isUnderWay)) return false;
  // An earlier one that may have reached the server stays known, as this one may never get there. Where sending
  // twice does no harm, this one takes the place of all but the one that is on its way.
  const isReplaced = (one: Parcel) =>
    one.status === 'sending'
      ? isIdempotent && !hasGoneOut(one)
      : isIdempotent || !mayHaveArrived(one);
  const replaced = isOneOfMany ? [] : others.filter(isReplaced);
  const isOverAt = replaced.find(hasGoneOut)?.isOverAt;
  write([
    ...allParcels().filter((other) => !replaced.includes(other)),
    { ...parcel, status: 'sending', isOverAt, isOneOfMany, isAlwaysShown, isSecret, isIdempotent },
  ]);
  void carry(sending, parcel, api);
  return true;
}

/** By their ids, the parcels that the app is sending or asking the server about right now. */
const inHand = new Map<string, InHand & { end: Promise<void> }>();

/**
 * Sends a parcel, or asks about it, until its end is known, also when its screen is closed by then. A second
 * call for the same parcel waits for the first, which goes on with the second one's client: the session of its
 * own may be over.
 */
function bringToEnd(
  { id }: Pick<Parcel, 'id'>,
  api: Api,
  changes: Partial<Parcel>,
  way: (hand: InHand) => Promise<Outcome<unknown>>,
): Promise<void> {
  const known = inHand.get(id);
  if (known) {
    known.api = api;
    known.lookNow?.();
    return known.end;
  }
  change(id, changes);
  const hand: InHand = { api };
  const end = way(hand).then((outcome) => {
    inHand.delete(id);
    // Unless the resident has signed out meanwhile.
    if (parcelOf(id)) settle(id, outcome);
  });
  inHand.set(id, Object.assign(hand, { end }));
  return end;
}

/** Sends a parcel for a screen, for the first time or once more. */
export async function carry(
  sending: AnySending,
  { id, sender }: Pick<Parcel, 'id' | 'sender'>,
  api: Api,
) {
  // While the app still asks the server about the last try, wait: it may have arrived.
  if (parcelOf(id)?.status === 'failed') await inHand.get(id)?.end;
  const parcel = parcelOf(id);
  if (!parcel || parcel.status === 'arrived') return;
  await bringToEnd(
    parcel,
    api,
    { status: 'sending', error: undefined, isTold: undefined, isSeen: undefined, sender },
    async (hand) => {
      // When the last try ended without an answer, it may have arrived since: ask before sending it again.
      const isAsked = hasGoneOut(parcel) && !sending.isIdempotent;
      const found = isAsked ? await lookUntilKnown(sending, id, hand) : undefined;
      return found?.is === 'arrived' ? found : dispatch(sending, id, hand);
    },
  );
}

async function dispatch(sending: AnySending, id: string, hand: InHand): Promise<Outcome<unknown>> {
  await itsTurn(id);
  const parcel = parcelOf(id);
  if (!parcel) return givenUp();
  const way = sending.isIdempotent ? sendUntilAnswered : attempt;
  const outcome = await way(sending, parcel, hand);
  if (outcome.is !== 'unsent') return outcome;
  // What an earlier try has left open stays open.
  const { sent, isOverAt } = parcel;
  change(id, { sent, isOverAt });
  return { is: hasGoneOut(parcel) ? 'unknown' : 'refused', error: outcome.error };
}

type Attempt = Outcome<unknown> | { is: 'unsent'; error: Error };

async function attempt(sending: AnySending, parcel: Parcel, hand: InHand): Promise<Attempt> {
  const { id } = parcel;
  const content = parcel.content as never;
  let sent: unknown;
  try {
    sent = sending.note ? await sending.note(content, hand.api) : content;
  } catch (error) {
    return { is: 'unsent', error: error as Error };
  }
  // To make a note, the server was asked: so there is a network.
  const canGoOut = sending.note !== undefined || (await hasNetwork());
  // Meanwhile the resident may have let go of it, or signed out.
  if (!parcelOf(id)) return givenUp();

  const { takesAtMostMs, explainLoss } = sending;
  const limitMs = takesAtMostMs ?? AT_ONCE_MS;
  const isOverAt = Date.now() + limitMs;
  change(id, { sent, isOverAt });
  // When the limit is long, the request ends before it: the rest is for asking what became of it.
  const inTime = { timeLimitMs: Math.max((limitMs * 2) / 3, SLOW_ANSWER_MS) };
  const isAgain =
    hasGoneOut(parcel) ||
    allParcels().some((other) => other.scope === parcel.scope && mayHaveArrived(other));
  const outcome = await sending
    .send(content, { ...hand.api, inTime, isAgain } as never)
    .catch((error: Error) => ({ is: 'unknown', error }) as const);
  if (outcome.is !== 'unknown') return outcome;

  const { error } = outcome;
  if (!canGoOut || isUnread(error)) {
    return { is: 'unsent', error: explainLoss?.(content, hand.api) ?? error };
  }
  // A server that only saves a record has ended with that error. Elsewhere somebody may still be at work.
  const hasEnded = takesAtMostMs === undefined && isFromServer(error);
  change(id, {
    // A request that was slow may only have reached the server at its end.
    isOverAt: hasEnded ? Date.now() : Math.max(isOverAt, Date.now() + limitMs / 3),
    // Residents who have waited this long read at once that the app goes on asking.
    isInDoubt: Date.now() >= isOverAt || undefined,
  });
  const end = await lookUntilKnown(sending, id, hand, error);
  // Screens read their data again, arrived or not: what they have read meanwhile may be older or newer than
  // this.
  tellUnseenChange();
  return end.is === 'refused' && explainLoss
    ? { is: 'refused', error: explainLoss(content, hand.api) }
    : end;
}

/** Nobody waits for it any more. */
const givenUp = () => ({ is: 'unknown', error: new Error('Given up') }) as const;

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

/** After that, the record may be newer than what was to be sent. */
const isOfToday = ({ isOverAt = 0 }: Parcel) =>
  new Date(isOverAt).toDateString() === new Date().toDateString();

/**
 * Brings to their end the parcels that are left from before the app ended, or from when there was no network.
 */
export async function lookAfter(sending: AnySending, scope: string, api: Api) {
  const canSend = sending.isIdempotent && (await hasNetwork());
  const left = allParcels().filter(
    (parcel) =>
      parcel.scope === scope &&
      (parcel.status === 'sending' ||
        (parcel.status === 'failed' && sending.isSentUntilKnown) ||
        (mayHaveArrived(parcel) && (sending.find || (canSend && isOfToday(parcel))))),
  );
  await Promise.all(left.map((parcel) => findOut(sending, parcel, api)));
}

const findOut = (sending: AnySending, parcel: Parcel, api: Api) =>
  bringToEnd(parcel, api, sending.isIdempotent ? { status: 'sending' } : {}, async (hand) => {
    if (sending.isSentUntilKnown) return dispatch(sending, parcel.id, hand);
    if (!hasGoneOut(parcel))
      return { is: 'refused', error: new Error('The app ended before it went out') };
    if (sending.isIdempotent) {
      return isOfToday(parcel)
        ? dispatch(sending, parcel.id, hand)
        : { is: 'unknown', error: new Error('Sent on an earlier day') };
    }
    const end = await lookUntilKnown(sending, parcel.id, hand);
    if (end.is !== 'unknown') tellUnseenChange();
    return end;
  });

const isSameJson = (one: unknown, other: unknown) => JSON.stringify(one) === JSON.stringify(other);

/** Writes down how a parcel has ended, and drops the others of its scope that this has settled, too. */
function settle(id: string, outcome: Outcome<unknown>) {
  const { scope, content, status, isOneOfMany, isIdempotent } = parcelOf(id)!;
  const ofScope = isOneOfMany ? [] : allParcels().filter((parcel) => parcel.scope === scope);
  const place = ofScope.findIndex((parcel) => parcel.id === id);
  const earlier = ofScope.slice(0, Math.max(place, 0));
  const later = ofScope.slice(place + 1);
  const known = { sent: undefined, isOverAt: undefined, isInDoubt: undefined };

  switch (outcome.is) {
    case 'unknown':
      return change(id, { status: 'failed', error: outcome.error, isInDoubt: undefined });
    case 'refused':
      // It had counted as failed, and a newer one has taken its place since.
      if (status === 'failed' && later.length > 0) return remove(id);
      return change(id, { ...known, status: 'failed', error: outcome.error });
    case 'arrived': {
      const outdated = [
        // The server has a newer one now: whether it ever got these no longer matters.
        ...earlier.filter((one) => one.status === 'failed' && (isIdempotent || hasGoneOut(one))),
        // A later try of the same hasn't failed either: the server has it.
        ...later.filter((one) => one.status === 'failed' && isSameJson(one.content, content)),
      ];
      write(allParcels().filter((parcel) => !outdated.includes(parcel)));
      return change(id, { ...known, status: 'arrived', answer: outcome.answer });
    }
  }
}

/**
 * When a screen opens, it takes the place of the one that has sent: it says how that ended. A failure that
 * the resident already knows of is dropped.
 */
export const takeOver = (scope: string, sender: string) =>
  write(
    allParcels().flatMap((parcel) => {
      if (parcel.scope !== scope || parcel.sender === sender) return parcel;
      if (parcel.status === 'arrived' && !parcel.isAlwaysShown) return parcel;
      // By now, the record itself shows whether an old change has arrived.
      const isOpen = hasGoneOut(parcel) && (!parcel.isIdempotent || isOfToday(parcel));
      const isDone = parcel.status === 'failed' && !isOpen && parcel.isTold && !parcel.isOneOfMany;
      return isDone ? [] : { ...parcel, sender };
    }),
  );
