import { Money } from '@/shared/money/money';
import { describeOffer } from './describe-offer';

const item = {
  id: 'basic',
  name: 'WardellaBasic',
  badge: '',
  coverageList: [{ name: 'liability', amount: new Money(100_000) }, { name: 'contents' }],
  lossOfUse: 0.2,
  allOtherPerils: new Money(500),
  theft: new Money(500),
  windOrHail: new Money(500),
};

it.each([
  ['as much as the lease requires', true, 100_000, '$100,000', true],
  ['more than the lease requires', true, 50_000, '$100,000', true],
  ['less than the lease requires', true, 300_000, '$100,000', false],
  ['what a lease without an amount requires', true, undefined, '$100,000', true],
  ['what no lease requires', false, 300_000, '$100,000', false],
])('offers %s', (_name, isRequired, amount, liability, meetsLease) => {
  const requiredAmount = Money.read(amount);
  expect(describeOffer(item, { isRequired, requiredAmount })).toMatchObject({
    liability,
    meetsLease,
    contents: '$25,000',
    lossOfUse: '$5,000',
  });
});
