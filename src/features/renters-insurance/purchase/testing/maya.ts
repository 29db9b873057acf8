/** Where Maya lives. */
export const home = {
  address1: '2418 NE Alder Street',
  address2: 'Apt 3B',
  city: 'Portland',
  state: 'OR',
  postalCode: '97212',
  verified: true,
};

/** What the carrier's page tells of her card. */
export const cardDetails = {
  cardType: 'VISA',
  expiryMonth: 3,
  expiryYear: 2027,
  cardHolderName: 'Maya Okafor',
  last4Digits: '4242',
  token: 'card-token',
};
