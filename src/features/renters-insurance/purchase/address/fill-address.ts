import type { InsuredAddress } from '../form-schemas';

type Saved = { [Part in keyof InsuredAddress]?: InsuredAddress[Part] | null };

/** The first values for an address form: empty fields where the saved address has none. */
export const fillAddress = (saved?: Saved | null): InsuredAddress => ({
  address1: saved?.address1 ?? '',
  address2: saved?.address2 ?? '',
  city: saved?.city ?? '',
  state: saved?.state ?? '',
  postalCode: saved?.postalCode ?? '',
  verified: saved?.verified ?? false,
});
