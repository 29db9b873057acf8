import { CombinedError } from '@urql/core';
import { AppState } from 'react-native';
import { onReconnect } from '@/shared/platform/connection';
import { change, outboxStore, parcelOf } from './parcels';
import type { AnySending, Api, Outcome } from './sending';

const LOOK_AGAIN_MS = 3_000;
/** Once the server can't take it any more, the answer to one question is all that is missing. */
const LOOK_LATER_MS = 15_000;

/**
 * Asks the server for what may have arrived, until it has it or can't get it any more. "unknown" is only
 * what can't be asked for, and may be sent again.
 */
export async function lookUntilKnown(
  { find, takesAtMostMs, isRepeatable, isUrgent }: AnySending,
  id: string,
  api: Api,
  lastError?: Error,
): Promise<Outcome<unknown>> {
  const error = lastError ?? new Error('No answer');
  // What the server has dealt with, badly, it isn't at work on any more.
  if (lastError && !isLost(lastError)) change(id, { isOverAt: Date.now() });
  for (;;) {
    const parcel = parcelOf(id);
    if (!parcel) return { is: 'refused', error };
    // On a phone whose clock was set back, the time begins anew.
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
  // A feature may have put its own words around it.
  if (!(error instanceof CombinedError)) return error instanceof Error && isLost(error.cause);
  if (!error.networkError) return false;
  const { status = 0 } = (error.response ?? {}) as Partial<Response>;
  return status < 400 || status === 408 || (status > 500 && status !== 503);
}

/** Ends early when the phone has a network again or is taken up again, and when nobody asks any more. */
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
