/*
 * Lists a home's leases and renewal offers from the resident's state. The link of an offer carries
 * the resident's name, by which the POST of the renewal page finds the offer again.
 */
import type { Context } from './context.ts';

type OfResidency = { residencyId: string };

/**
 * The key under which an item is stored becomes its id, even over one that the item brings along.
 */
const ofHome = <Item extends OfResidency>(items: Record<string, Item>, residencyId: string) =>
  Object.entries(items).flatMap(([id, item]) =>
    item.residencyId === residencyId ? [{ ...item, id }] : [],
  );

export const documents = {
  leases: ({ residencyId }: OfResidency, { state }: Context) => ({
    __typename: 'Leases',
    leases: ofHome(state.leases, residencyId).map((lease) => ({
      ...lease,
      document: lease.document && { id: `${lease.id}-document`, ...lease.document },
    })),
  }),

  pendingRenewalDocuments: (
    { residencyId }: OfResidency,
    { state, resident, origin }: Context,
  ) => ({
    __typename: 'RenewalDocuments',
    renewalDocuments: ofHome(state.renewalOffers, residencyId).map((offer) => ({
      ...offer,
      documentUrl: `${origin}/renewals/${offer.id}?${new URLSearchParams({ resident })}`,
    })),
  }),
};
