import type { InsuredAddress } from '../form-schemas';

type Saved = { [Part in keyof InsuredAddress]?: InsuredAddress[Part] | null };

/** What a form of an address begins with: nothing where the saved one has nothing. */
export const fillAddress = (saved?: Saved | null): InsuredAddress => ({
  address1: saved?.address1 ?? '',
  address2: saved?.address2 ?? '',
  city: saved?.city ?? '',
  state: saved?.state ?? '',
  postalCode: saved?.postalCode ?? '',
  verified: saved?.verified ?? false,
});
