import { isCombinedError, isNetworkFailure } from '@/shared/errors/combined-error';
import { AT_ONCE_MS, type Api, type Sending } from '@/shared/outbox/sending';
import type { PartnerName } from './partner';

/** That a resident's account is connected. Until the server has answered, this much stays on the phone. */
export type Confirmation = {
  connectionId: string;
  /** Under which the partner has got the policies. */
  latestPullId?: string;
  /** What the business is told once the server has said yes. */
  eventType?: string;
};

export type Verdict = { refusal?: Error };

/** Two tries fit into the time that a resident waits for one. */
export const inHalfTheTime = { timeLimitMs: 15_000 };

/** An error in place of an answer may pass. After so many, the resident has to begin anew. */
const MOST_ERRORS = 3;

const isServerError = ({ cause }: Error) =>
  isCombinedError(cause) && ((cause.response as Partial<Response>)?.status ?? 0) >= 400;

/** Confirming again changes nothing. So after a lost answer, that is how the app asks for it. */
export function confirmationBy(
  name: PartnerName,
  confirm: (confirmation: Confirmation, api: Api) => Promise<void>,
): Sending<Confirmation, Verdict> {
  const errors = new Map<string, number>();
  const ask = async (confirmation: Confirmation, api: Api): Promise<Verdict> => {
    try {
      await confirm(confirmation, api);
      return {};
    } catch (error) {
      const refusal = error as Error;
      const id = `${confirmation.connectionId}/${confirmation.latestPullId}`;
      if (isServerError(refusal)) errors.set(id, (errors.get(id) ?? 0) + 1);
      if (isNetworkFailure(refusal) && (errors.get(id) ?? 0) < MOST_ERRORS) throw refusal;
      return { refusal };
    }
  };
  return {
    name,
    takesAtMostMs: AT_ONCE_MS,
    isRepeatable: true,
    send: async (confirmation, api) => ({ is: 'arrived', answer: await ask(confirmation, api) }),
    find: ask,
  };
}
