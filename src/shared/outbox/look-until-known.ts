import { CombinedError } from '@urql/core';
import { AppState } from 'react-native';
import { onReconnect } from '@/shared/platform/connection';
import { change, outboxStore, parcelOf } from './parcels';
import { AT_ONCE_MS, type AnySending, type Api, type Outcome } from './sending';

const LOOK_AGAIN_MS = 3_000;
/** Its time is over, so one more answer settles it: the app asks less often. */
const LOOK_LATER_MS = 15_000;

/**
 * When an answer was lost, this asks the server whether the thing has arrived, again and again until it has
 * or its time is over. "unknown" means that the server couldn't be asked and that it may be sent again.
 */
export async function lookUntilKnown(
  { find, takesAtMostMs = AT_ONCE_MS, isRepeatable, isUrgent }: AnySending,
  id: string,
  api: Api,
  lastError?: Error,
): Promise<Outcome<unknown>> {
  const error = lastError ?? new Error('No answer');
  // An error that the server itself has sent means that it has stopped working on this: nothing more will
  // come.
  if (lastError && !isLost(lastError)) change(id, { isOverAt: Date.now() });
  for (;;) {
    const parcel = parcelOf(id);
    if (!parcel) return { is: 'refused', error };
    // When the phone's clock was set back, the end lies far ahead. Then the time begins anew.
    const isOverAt = Math.min(parcel.isOverAt ?? 0, Date.now() + takesAtMostMs);
    const isOver = Date.now() >= isOverAt;
    if (isOverAt !== parcel.isOverAt) change(id, { isOverAt });
    try {
      const answer = await find?.(parcel.sent as never, api);
      if (answer !== undefined) return { is: 'arrived', answer };
      if (isOver) return { is: find ? 'refused' : 'unknown', error };
    } catch {
      if (isOver && (isRepeatable || isUrgent)) return { is: 'unknown', error };
    }
    if (!parcel.isInDoubt) change(id, { isInDoubt: true });
    await aWhile(id, isOver ? LOOK_LATER_MS : Math.min(LOOK_AGAIN_MS, takesAtMostMs / 5));
  }
}

/**
 * The connection broke, perhaps in the middle of the answer, or something on the way gave up: the server may
 * still be at work.
 */
function isLost(error: unknown): boolean {
  // A feature may have wrapped it into an error of its own.
  if (!(error instanceof CombinedError)) return error instanceof Error && isLost(error.cause);
  if (!error.networkError) return false;
  const { status = 0 } = (error.response ?? {}) as Partial<Response>;
  return status < 400 || status === 408 || (status > 500 && status !== 503);
}

/**
 * Waits, but goes on at once when the phone has a network again, when the resident is back in the app, and
 * when the parcel is gone.
 */
const aWhile = (id: string, ms: number) =>
  new Promise<void>((resolve) => {
    const end = () => {
      clearTimeout(timer);
      stopListening();
      subscription.remove();
      stopFollowing();
      resolve();
    };
    const timer = setTimeout(end, ms);
    const stopListening = onReconnect(end);
    const stopFollowing = outboxStore().subscribe(() => parcelOf(id) ?? end());
    const subscription = AppState.addEventListener(
      'change',
      (state) => state === 'active' && end(),
    );
  });
