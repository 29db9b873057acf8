import { tellUnseenChange } from '@/shared/api/unseen-change';
import { sendEvent } from '@/shared/event-stream/use-event-stream';
import type { Api, Outcome, Sending, SendingApi } from '@/shared/outbox/sending';

/** A payment or a way to pay that a resident takes out of its list. */
export type Removal = {
  id: string;
  /** The home for which the sheet was opened. */
  residencyId: string;
  /** Called when it is gone, also when the sheet is closed by then, but not after a new start of the app. */
  afterDelete?: () => void;
};

type RemovalKind = {
  name: Sending<Removal, unknown>['name'];
  remove: (removal: Removal, api: SendingApi) => Promise<Outcome<unknown>>;
  /** Whether the server has taken it out. Asks the server, and throws when it can't say. */
  isRemoved: (removal: Removal, api: Api) => Promise<boolean>;
  /** What the business behind the payments is told. */
  eventOf: (removal: Removal) => { eventName: string; eventData: Record<string, unknown> };
};

/**
 * What is removed is gone only when the server says so. That it is no longer listed counts only after a try
 * whose answer was lost: else it may be gone because the payment was made.
 */
export const removalSending = ({
  name,
  remove,
  isRemoved,
  eventOf,
}: RemovalKind): Sending<Removal, unknown> => {
  const tell = (removal: Removal, { client }: Api) => {
    void sendEvent({ client, residencyId: removal.residencyId }, eventOf(removal));
    removal.afterDelete?.();
  };
  const find = async (removal: Removal, api: Api) => {
    if (!(await isRemoved(removal, api))) return undefined;
    tell(removal, api);
    return true;
  };
  return {
    name,
    isRepeatable: true,
    async send(removal, api) {
      const outcome = await remove(removal, api);
      if (outcome.is === 'arrived') tell(removal, api);
      // What an earlier try has removed, the server refuses to remove again.
      const isGone =
        outcome.is === 'refused' &&
        api.isAgain &&
        (await find(removal, api).catch(() => undefined)) === true;
      // Whoever is told that a payment is no longer scheduled doesn't go on to see it in the list.
      if (outcome.is === 'refused' && !isGone) tellUnseenChange();
      return isGone ? { is: 'arrived', answer: true } : outcome;
    },
    find,
  };
};
