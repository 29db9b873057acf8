import type { ColorRole, IconName } from 'design-system';
import type { TFunction } from 'i18next';
import { readDate } from '@/shared/localization/read-date';
import { done, waiting } from '../hub/task-status-icons';

type GateAndTask = {
  gatingActive: boolean;
  gateStatus?: string | null;
  messageKey?: string | null;
  earliestChargeDueOn?: string | null;
  actionRequired: boolean;
};

export const areChargesPosted = (messageKey?: string | null) =>
  messageKey === 'CHARGES_POSTED' || messageKey === 'RENT_PAYMENT_NEEDED';

type GateDisplayState = {
  subtext?: string;
  trailingElement?: IconName;
  trailingIconColor?: ColorRole;
};

/** What the card of the move-in charges says of them, in words and at one glance. */
export function getGateDisplayState(
  { gatingActive, gateStatus, messageKey, earliestChargeDueOn, actionRequired }: GateAndTask,
  t: TFunction<'onboarding'>,
): GateDisplayState {
  if (!gatingActive) return actionRequired ? {} : done;

  const isBeingPrepared = messageKey === 'CHARGES_BEING_PREPARED';
  const isDone = gateStatus === 'satisfied' && !actionRequired;
  return {
    subtext: isBeingPrepared
      ? t('goodFundsGate.CHARGES_BEING_PREPARED')
      : areChargesPosted(messageKey)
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
