import { useBuyFlowStore } from './buy-flow-store';

const store = useBuyFlowStore.getState;

test('quotes hold for one earliest start', () => {
  store().setQuoteVariables({ state: 'OR' });
  store().setQuoteProblem('MoratoriumProblem', 'Not now');
  store().setStartDates('2027-02-01', '2027-03-15');
  expect(store()).toMatchObject({
    quotesVariables: { state: 'OR' },
    quoteProblemMessage: 'Not now',
  });
  store().setStartDates('2027-02-02', '2027-03-15');
  expect(store()).toMatchObject({
    earliestStartDate: '2027-02-02',
    quotesVariables: undefined,
    quoteProblem: undefined,
    quoteProblemMessage: undefined,
  });
});

test('the buttons stay locked until the last lock is gone', () => {
  store().setNavigationDisabled('card', true);
  store().setNavigationDisabled('address', true);
  store().setNavigationDisabled('card', false);
  expect([...store().navigationDisabledStates.keys()]).toEqual(['address']);
  store().setNavigationDisabled('address', false);
  expect(store().navigationDisabledStates.size).toBe(0);
});

test('a purchase that starts over is another one, and greets nobody again', () => {
  const { flowId } = store();
  store().setReferrer('hub');
  store().setShowInterstitial(false);
  store().reset();
  expect(store()).toMatchObject({ referrer: undefined, showInterstitial: false });
  expect(store().flowId).not.toBe(flowId);
});
