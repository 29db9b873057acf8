import { createPauses } from '@/shared/platform/pauses';
import { change, outboxStore, parcelOf } from './parcels';
import { AT_ONCE_MS, type AnySending, type Api, type Outcome } from './sending';

const LOOK_AGAIN_MS = 3_000;
/** Its time is over, so one more answer settles it: the app asks less and less often. */
const LOOK_LATER_MS = 15_000;

/** What is being sent or looked for, with the client of the session that there is now. */
export type InHand = {
  api: Api;
  /** Has the app look at once. */
  lookNow?: () => void;
};

/**
 * When an answer was lost, this asks the server whether the thing has arrived, again and again until it has
 * or its time is over. "unknown" means that the server couldn't be asked and that it may be sent again.
 */
export async function lookUntilKnown(
  { find, takesAtMostMs = AT_ONCE_MS, isUrgent }: AnySending,
  id: string,
  hand: InHand,
  error = new Error('No answer'),
): Promise<Outcome<unknown>> {
  const laterPause = createPauses(LOOK_LATER_MS);
  for (;;) {
    const parcel = parcelOf(id);
    if (!parcel) return { is: 'unknown', error };
    // When the phone's clock was set back, the end lies far ahead. Then the time begins anew.
    const isOverAt = Math.min(parcel.isOverAt ?? 0, Date.now() + takesAtMostMs);
    const isOver = Date.now() >= isOverAt;
    if (isOverAt !== parcel.isOverAt) change(id, { isOverAt });
    try {
      const answer = await find?.(parcel.sent as never, hand.api);
      if (answer !== undefined) return { is: 'arrived', answer };
      if (isOver) return { is: find ? 'refused' : 'unknown', error };
    } catch {
      if (Date.now() >= isOverAt && isUrgent) return { is: 'unknown', error };
    }
    if (!parcel.isInDoubt) change(id, { isInDoubt: true });
    const soonMs = Math.min(LOOK_AGAIN_MS, takesAtMostMs / 5);
    await aWhile(id, hand, isOver ? laterPause : createPauses(soonMs));
  }
}

/** A pause that also ends when the resident has signed in again, and when the parcel is gone. */
export async function aWhile(id: string, hand: InHand, pause: ReturnType<typeof createPauses>) {
  const isOver = new AbortController();
  const end = () => isOver.abort();
  hand.lookNow = end;
  const stopFollowing = outboxStore().subscribe(() => parcelOf(id) ?? end());
  await pause(isOver.signal);
  stopFollowing();
  hand.lookNow = undefined;
}
