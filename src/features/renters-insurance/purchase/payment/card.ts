import { CCType } from '../purchase-names';

/** What the carrier's page tells of a card that it has verified. */
export type TokenDetails = {
  /** In letters of any size. */
  cardType: string;
  expiryMonth: number | string;
  expiryYear: number | string;
  cardHolderName: string;
  last4Digits: string;
  /** Stands for the card in one payment. It must never be logged, reported or stored. */
  token: string;
};

export type Card = {
  /** Missing where the carrier has no name for it. */
  brand?: CCType;
  exp: { month: string; year: string };
  name: string;
  last4: string;
  token: string;
};

const brands = new Map<string, CCType>(Object.entries(CCType));

export const readCard = (details: TokenDetails): Card => ({
  brand: brands.get(details.cardType.toLowerCase()),
  exp: { month: String(details.expiryMonth), year: String(details.expiryYear) },
  name: details.cardHolderName,
  last4: details.last4Digits,
  token: details.token,
});

/** "0327" for March 2027. */
export const writeExpiration = ({ exp: { month, year } }: Card) =>
  month.padStart(2, '0') + year.slice(-2);
