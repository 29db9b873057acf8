import type { ScrubAddress } from '../offer-schemas';
import { home } from '../testing/maya';
import { validateAddressFromScrub, type ScrubOutcome } from './validate-address-from-scrub';

const entered = { ...home, verified: false };
const { verified: _verified, ...written } = { ...entered, address1: '2418 NE ALDER ST' };

const answer = (valid: boolean, change = {}): ScrubAddress => ({
  valid,
  address: { ...written, ...change },
  extendedStatuses: [],
});
const suggested = (change: object) => ({ ...written, verified: true, ...change });

type Case = [string, ScrubOutcome, ScrubOutcome, object];
test.each<Case>([
  [
    'keeps the resident’s own lines and capitals',
    answer(true, { city: 'PORTLAND', address2: '#3B' }),
    undefined,
    { is: 'confirmed', address: { ...entered, verified: true } },
  ],
  [
    'suggests another place, with its unit',
    answer(true, { postalCode: '97213', address2: '# 3B' }),
    undefined,
    { is: 'suggestion', suggestedAddress: suggested({ postalCode: '97213', address2: '# 3B' }) },
  ],
  [
    'suggests another place, with the resident’s unit where it has none',
    answer(true, { state: 'WA', address2: '' }),
    undefined,
    { is: 'suggestion', suggestedAddress: suggested({ state: 'WA' }) },
  ],
  [
    'corrects the street, never the unit',
    answer(false),
    answer(true, { address1: '2418 SE Alder St', address2: '' }),
    { is: 'correction', suggestedAddress: suggested({ address1: '2418 SE Alder St' }) },
  ],
  ['finds no correction', answer(false), answer(false), { is: 'error' }],
  ['has a problem with the correction', answer(false), null, { is: 'error' }],
  ['has a problem', null, undefined, { is: 'error' }],
  ['doesn’t answer', undefined, undefined, { is: 'unanswered' }],
  ['doesn’t answer about the correction', answer(false), undefined, { is: 'unanswered' }],
])('the server %s', (_, outcome, correction, decision) => {
  expect(validateAddressFromScrub(entered, outcome, correction)).toEqual(decision);
});
