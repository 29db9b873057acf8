import { home } from '../testing/maya';
import { chooseBadge } from './insured-details-badge';

const address = { ...home, verified: false };
const found = (valid: boolean, change = {}) => ({
  valid,
  address: { ...address, ...change },
  extendedStatuses: [],
});

it.each([
  ['a verified address', home, found(false), 'verifiedAddress', 'missingInformation'],
  ['an address that couldn’t be checked', address, null, 'invalidAddress', 'invalidAddress'],
  ['one that wasn’t checked yet', address, undefined, undefined, 'missingInformation'],
  ['a refused one', address, found(false), 'invalidAddress', 'invalidAddress'],
  [
    'one that has changed since it was refused',
    address,
    found(false, { address1: '9 Oak Street' }),
    undefined,
    'missingInformation',
  ],
  [
    'one in another place',
    address,
    found(true, { postalCode: '97205' }),
    'suggestedAddress',
    'suggestedAddress',
  ],
  [
    'one that the post writes in short',
    address,
    found(true, { address1: '2418 NE Alder St' }),
    undefined,
    'missingInformation',
  ],
])('%s', (_name, entered, scrubResult, complete, incomplete) => {
  const badge = (isComplete: boolean) =>
    chooseBadge({ isComplete, address: entered, scrubResult })?.label;
  expect([badge(true), badge(false)]).toEqual([complete, incomplete]);
});
