import type { ColorRole, IconName } from 'design-system';
import type { TFunction } from 'i18next';
import { readDate } from '@/shared/localization/read-date';
import { done, waiting } from '../hub/task-status-icons';

type Gate = {
  gatingActive: boolean;
  gateStatus?: string | null;
  messageKey?: string | null;
  earliestChargeDueOn?: string | null;
};
type GateAndTask = Gate & { actionRequired: boolean };

const isPosted = ({ messageKey }: Gate) =>
  messageKey === 'CHARGES_POSTED' || messageKey === 'RENT_PAYMENT_NEEDED';

/** The card names charges that are still to be paid. */
export const isBalanceDue = (gate: Gate) =>
  gate.gatingActive && gate.gateStatus !== 'satisfied' && isPosted(gate);

type GateDisplayState = {
  subtext?: string;
  trailingElement?: IconName;
  trailingIconColor?: ColorRole;
};

/** What the card of the move-in charges says of them, in words and at one glance. */
export function getGateDisplayState(
  { actionRequired, ...gate }: GateAndTask,
  t: TFunction<'onboarding'>,
): GateDisplayState {
  const { gatingActive, gateStatus, messageKey, earliestChargeDueOn } = gate;
  if (!gatingActive) return actionRequired ? {} : done;

  const isBeingPrepared = messageKey === 'CHARGES_BEING_PREPARED';
  const isDone = gateStatus === 'satisfied' && !actionRequired;
  return {
    subtext: isBeingPrepared
      ? t('goodFundsGate.CHARGES_BEING_PREPARED')
      : isPosted(gate)
        ? writeDue(earliestChargeDueOn, t)
        : undefined,
    ...(isDone ? done : isBeingPrepared && waiting),
  };
}

function writeDue(dueOn: string | null | undefined, t: TFunction<'onboarding'>) {
  if (!dueOn) return t('goodFundsGate.CHARGES_POSTED');
  // The day as it stands there, wherever the phone is.
  const [, month = '', day = ''] = dueOn.split('-');
  return t('goodFundsGate.EARLIEST_CHARGE_DUE_ON', {
    // Where the day may come first, the month has its name.
    date: readDate(dueOn.slice(0, 10)),
    month: Number.parseInt(month, 10),
    day: Number.parseInt(day, 10),
  });
}
