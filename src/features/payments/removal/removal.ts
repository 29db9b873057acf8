import type { Client } from '@urql/core';
import { sendEvent } from '@/shared/event-stream/use-event-stream';
import type { Outcome, Sending } from '@/shared/outbox/sending';

/** A payment or a way to pay that a resident takes out of its list. */
export type Removal = {
  id: string;
  /** The home for which the sheet was opened. */
  residencyId: string;
  /** The server has taken it out. The list hears of it also when the sheet is closed by then. */
  afterDelete: () => void;
};

type RemovalKind = {
  name: string;
  remove: (removal: Removal, client: Client) => Promise<Outcome<unknown>>;
  /** Asks the server, and throws when it can't say. */
  isListed: (removal: Removal, client: Client) => Promise<boolean>;
  /** What the business behind the payments is told. */
  eventOf: (removal: Removal) => { eventName: string; eventData: Record<string, unknown> };
};

/** What is removed is gone only when the server says so, or no longer lists it after a lost answer. */
export const removalSending = ({
  name,
  remove,
  isListed,
  eventOf,
}: RemovalKind): Sending<Removal, unknown> => ({
  name,
  async send(removal, { client }) {
    const outcome = await remove(removal, client);
    if (outcome.is === 'arrived') {
      void sendEvent({ client, residencyId: removal.residencyId }, eventOf(removal));
      removal.afterDelete();
    }
    return outcome;
  },
  async find(removal, { client }) {
    if (await isListed(removal, client)) return undefined;
    removal.afterDelete();
    return true;
  },
});
