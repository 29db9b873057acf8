import { tellUnseenChange } from '@/shared/api/unseen-change';
import { hasNetwork } from '@/shared/platform/connection';
import { lookUntilKnown } from './look-until-known';
import {
  allParcels,
  change,
  hasFailedForSure,
  hasGoneOut,
  isUnderWay,
  mayHaveArrived,
  outboxStore,
  parcelOf,
  write,
  type Parcel,
} from './parcels';
import type { AnySending, Api, Outcome, Sending } from './sending';

/** What has failed belongs elsewhere from now on, as with a conversation that another message has begun. */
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

/** Takes something to send. Does nothing, and gives false, while another of its scope is under way. */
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

/** The parcels of which this run of the app is finding out what becomes of them. */
const inHand = new Map<string, Promise<void>>();

/** Sees a parcel through to its end, whoever looks on. Whoever else asks for the same waits with it. */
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
  // It is being looked for: only if that finds nothing there is something to do.
  if (parcelOf(id)?.status === 'failed') await inHand.get(id);
  if (parcelOf(id)?.status === 'arrived') return;
  await bringToEnd(
    id,
    { status: 'sending', error: undefined, isTold: undefined, sender },
    async () => {
      const earlier = parcelOf(id);
      // Nobody could find out about the last try. It may have arrived since.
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

  const { takesAtMostMs } = sending;
  change(id, { sent, isOverAt: Date.now() + takesAtMostMs });
  // Then the app asks for it, while the server may still be at work.
  const inTime = { timeLimitMs: (takesAtMostMs * 2) / 3 };
  // Whoever has just written a note has asked the server for it.
  const canGoOut = sending.note !== undefined || (await hasNetwork());
  const outcome = await sending
    .send(content, { ...api, inTime } as never)
    .catch((error: Error) => ({ is: 'unknown', error }) as const);
  if (outcome.is !== 'unknown') return outcome;
  if (!canGoOut) return refused(outcome.error);
  const end = await lookUntilKnown(sending, id, api, outcome.error);
  // Also when it hasn't arrived: what was read meanwhile may be of before or after.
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

/** Finds out what became of parcels that nobody has in hand: the app ended, or the server couldn't be asked. */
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
 * The screen in front hears of what is still under way, and of ends that no screen has told yet, as if it
 * had sent that itself.
 */
export const takeOver = (scope: string, sender: string) =>
  write(
    allParcels().flatMap((parcel) => {
      if (parcel.scope !== scope || parcel.sender === sender) return parcel;
      if (parcel.status === 'arrived' && !parcel.isAlwaysShown) return parcel;
      const isDone = hasFailedForSure(parcel) && parcel.isTold && !parcel.isOneOfMany;
      return isDone ? [] : { ...parcel, sender };
    }),
  );
