import { randomUUID } from 'node:crypto';
import type { MoveInCharges } from '../seed/move-in-charges.ts';
import type { ResidentState } from '../seed/residents.ts';
import { problem, type Context } from './context.ts';

type OfResidency = { residencyId: string };

/** How long the office takes. */
const PREPARING_MS = 500;

/** Whoever has done the task is not asked to sign up again, and a deposit that is paid can't be replaced. */
function offerOf(residencyId: string, { moveIns, moveInCharges }: ResidentState) {
  const tasks = Object.values(moveIns[residencyId]?.tasks ?? {});
  const isDone = tasks.some(
    ({ name, status }) => name === 'SecurityDeposit' && status === 'Complete',
  );
  const { partnerScript, deposit, isPaid } = moveInCharges[residencyId] ?? {};
  return partnerScript && !isDone && !isPaid ? { partnerScript, deposit } : undefined;
}

const notOffered = () => problem('There is no such offer for you.', 'IneligibleUserProblem');
const clientOf = (residencyId: string) => `client-of-${residencyId}`;

export const moveInCharges = {
  goodFundsGateStatus: ({ residencyId }: OfResidency, { state }: Context) => {
    const charges = state.moveInCharges[residencyId];
    if (!charges) return problem('Nobody moves into this home.');
    return { __typename: 'GoodFundsGateStatus', ...gateOf(charges) };
  },

  securityDepositAlternativeSettings: (
    { residencyId }: OfResidency,
    { state, origin }: Context,
  ) => {
    const offer = offerOf(residencyId, state);
    if (!offer) return notOffered();
    return {
      __typename: 'SecurityDepositAlternativeSettings',
      id: `alternative-${residencyId}`,
      clientId: clientOf(residencyId),
      sdkUrl: origin + offer.partnerScript,
    };
  },

  securityDepositAlternativeObligoEligibility: (
    { residencyId }: OfResidency,
    { state }: Context,
  ) => {
    const offer = offerOf(residencyId, state);
    if (!offer) return notOffered();
    return {
      __typename: 'SecurityDepositAlternativeObligoEligibility',
      id: `eligibility-${residencyId}`,
      securityBalance: offer.deposit,
    };
  },

  securityDepositAlternativeCreateObligoSession: ({ input }: { input: OfResidency }) => ({
    __typename: 'SecurityDepositAlternativeObligoSession',
    token: `${clientOf(input.residencyId)}:${randomUUID()}`,
  }),
};

function gateOf(charges: MoveInCharges) {
  const { gatingActive, isPaid, dueOn } = charges;
  if (!gatingActive) return { gatingActive };
  if (isPaid) return { gatingActive, status: 'satisfied' };
  charges.readyAt ??= Date.now() + PREPARING_MS;
  return Date.now() < charges.readyAt
    ? { gatingActive, messageKey: 'CHARGES_BEING_PREPARED' }
    : {
        gatingActive,
        status: 'unsatisfied',
        messageKey: 'CHARGES_POSTED',
        earliestChargeDueOn: dueOn,
      };
}
