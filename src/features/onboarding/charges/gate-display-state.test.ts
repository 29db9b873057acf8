import type { TFunction } from 'i18next';
import { done, waiting } from '../hub/task-status-icons';
import { getGateDisplayState } from './gate-display-state';

const t = ((key: string, { month, day }: { month?: number; day?: number } = {}) =>
  month
    ? `due ${month}/${day}`
    : key.replace('goodFundsGate.', '')) as unknown as TFunction<'onboarding'>;

type Gate = Partial<Parameters<typeof getGateDisplayState>[0]>;

const off = { gatingActive: false };
const preparing = { messageKey: 'CHARGES_BEING_PREPARED' };
const paid = { gateStatus: 'satisfied', actionRequired: false };
const due = { earliestChargeDueOn: '2025-03-07' };

it.each<[string, Gate, object]>([
  ['nothing to pay, not looked at yet', { ...off, ...due, ...preparing }, {}],
  ['nothing to pay, looked at', { ...off, actionRequired: false }, done],
  ['being prepared', preparing, { subtext: 'CHARGES_BEING_PREPARED', ...waiting }],
  [
    'being prepared, nothing left',
    { ...preparing, ...paid },
    { subtext: 'CHARGES_BEING_PREPARED', ...done },
  ],
  ['posted', { messageKey: 'CHARGES_POSTED' }, { subtext: 'CHARGES_POSTED' }],
  ['rent due on a day', { messageKey: 'RENT_PAYMENT_NEEDED', ...due }, { subtext: 'due 3/7' }],
  ['deposit and rent', { messageKey: 'DEPOSIT_AND_RENT_PAYMENT_NEEDED', ...due }, {}],
  ['paid, task still open', { gateStatus: 'satisfied' }, {}],
  ['paid', paid, done],
  ['task done, not paid', { actionRequired: false }, {}],
])('shows charges: %s', (_case, gate, shown) => {
  const state = getGateDisplayState({ gatingActive: true, actionRequired: true, ...gate }, t);
  expect(state).toEqual(shown);
});
