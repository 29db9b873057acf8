import { createStore, type StoreApi } from 'zustand';
import { ResidentStorer } from '@/shared/storage/resident-storer';
import type { Sending } from './sending';

/** Something that a resident has sent, until the server is known to have it. */
export type Parcel<Content = unknown> = {
  id: string;
  /** Whose it is, for which home, of which kind, and what it is about. */
  scope: string;
  content: Content;
  /** "arrived" only until its screen has heard of it. */
  status: 'sending' | 'failed' | 'arrived';
  /**
   * The time in ms until which the server may still take it. Missing while nothing has gone out, and once its
   * end is known.
   */
  isOverAt?: number;
  /** What `find` is given to ask the server: the content, or the note that `note` has made. */
  sent?: unknown;
  /** Its answer was lost, and nobody knows yet what became of it. */
  isInDoubt?: boolean;
  /** The screen that waits for the answer. */
  sender: string;
  /** Its screen has said that it failed. */
  isTold?: boolean;
  /** A screen or a notice has shown that it failed. */
  isSeen?: boolean;
  error?: Error;
  answer?: unknown;
} & Pick<Sending<Content, unknown>, 'isOneOfMany' | 'isAlwaysShown' | 'isSecret' | 'isIdempotent'>;

/** The server may have it, whatever comes back. */
export const hasGoneOut = ({ isOverAt }: Parcel) => isOverAt !== undefined;

/** It counts as failed, for nobody could find out what became of it. */
export const mayHaveArrived = (parcel?: Parcel) =>
  parcel?.status === 'failed' && hasGoneOut(parcel);

/** Another of its scope has to wait: it is being sent, or its screen has yet to say that it has arrived. */
export const isUnderWay = ({ status, isAlwaysShown }: Parcel) =>
  status === 'sending' || (status === 'arrived' && isAlwaysShown === true);

const KEY = 'outbox';
let store: StoreApi<{ parcels: Parcel[] }> | undefined;

/** What residents have sent, as screens show it and the phone keeps it. */
export const outboxStore = () => (store ??= createStore(() => ({ parcels: readKept() })));

function readKept(): Parcel[] {
  ResidentStorer.onClear(() => store?.setState({ parcels: [] }));
  // The screens of the last run are gone, and errors can't be written down.
  return ResidentStorer.getList<Parcel>(KEY).map((parcel) => ({
    ...parcel,
    sender: '',
    ...(parcel.status === 'failed' && { error: new Error('Failed before the app ended') }),
  }));
}

export const allParcels = () => outboxStore().getState().parcels;
/** After a sign-out, nobody would know of it any more. */
export const hasUnsent = () => allParcels().some(({ status }) => status !== 'arrived');
export const parcelOf = (id: string) => allParcels().find((parcel) => parcel.id === id);

export function write(parcels: Parcel[]) {
  outboxStore().setState({ parcels });
  const kept = parcels
    .filter(({ status, isAlwaysShown }) => status !== 'arrived' || isAlwaysShown)
    .map(({ error: _error, ...parcel }) =>
      parcel.isSecret ? { ...parcel, content: undefined } : parcel,
    );
  ResidentStorer.setList(KEY, kept);
}

export const change = (id: string, changes: Partial<Parcel>) =>
  write(allParcels().map((parcel) => (parcel.id === id ? { ...parcel, ...changes } : parcel)));

/** What became of it, once that is known. Undefined when the resident has let go of it. */
export const endOf = (id: string) =>
  new Promise<Parcel | undefined>((resolve) => {
    const check = () => {
      const parcel = parcelOf(id);
      if (parcel?.status === 'sending') return;
      stopFollowing();
      resolve(parcel);
    };
    const stopFollowing = outboxStore().subscribe(check);
    check();
  });

export const remove = (id: string) => write(allParcels().filter((parcel) => parcel.id !== id));
