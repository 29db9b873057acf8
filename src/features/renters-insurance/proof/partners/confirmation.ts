import { isNetworkFailure } from '@/shared/errors/combined-error';
import { AT_ONCE_MS, type Api, type Sending } from '@/shared/outbox/sending';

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

/** Confirming again changes nothing. So after a lost answer, that is how the app asks for it. */
export function confirmationBy(
  name: 'canopy-connect' | 'measure-one',
  confirm: (confirmation: Confirmation, api: Api) => Promise<void>,
): Sending<Confirmation, Verdict> {
  const ask = async (confirmation: Confirmation, api: Api): Promise<Verdict> => {
    try {
      await confirm(confirmation, api);
      return {};
    } catch (refusal) {
      if (isNetworkFailure(refusal)) throw refusal;
      return { refusal: refusal as Error };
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
