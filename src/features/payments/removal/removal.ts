import { sendEvent } from '@/shared/event-stream/use-event-stream';
import {
  AT_ONCE_MS,
  type Api,
  type Outcome,
  type Sending,
  type SendingApi,
} from '@/shared/outbox/sending';

/** A payment or a way to pay that a resident takes out of its list. */
export type Removal = {
  id: string;
  /** The home for which the sheet was opened. */
  residencyId: string;
  /** The list hears that it is gone, also when the sheet is closed by then; not any more once the app has ended. */
  afterDelete?: () => void;
};

type RemovalKind = {
  name: Sending<Removal, unknown>['name'];
  remove: (removal: Removal, api: SendingApi) => Promise<Outcome<unknown>>;
  /** Asks the server, and throws when it can't say. */
  isListed: (removal: Removal, api: Api) => Promise<boolean>;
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
  takesAtMostMs: AT_ONCE_MS,
  isRepeatable: true,
  async send(removal, api) {
    const { client } = api;
    const outcome = await remove(removal, api);
    if (outcome.is === 'arrived') {
      void sendEvent({ client, residencyId: removal.residencyId }, eventOf(removal));
      removal.afterDelete?.();
    }
    return outcome;
  },
  async find(removal, api) {
    if (await isListed(removal, api)) return undefined;
    removal.afterDelete?.();
    return true;
  },
});
