import { readDate } from '@/shared/localization/read-date';
import type { MoveIn } from './use-move-in-tasks';

/** Nothing is left to do. More tasks may still come while the home waits for them. */
export const isAllDone = ({ tasks }: Pick<MoveIn, 'tasks'>) =>
  tasks.every(({ actionRequired }) => !actionRequired);

/**
 * How the resident may leave the tasks now: finish them, skip what is left, or not at all yet. Whoever has
 * declined the partner has nothing left to do for the deposit but to pay it.
 */
export function wayOut(
  moveIn: MoveIn,
  now: Date,
  isBalanceDue: boolean,
): 'finish' | 'skip' | undefined {
  const { tasks, leaseDocument, moveInOn, isWaiting, obligatedUtilitiesRequired } = moveIn;
  if (isWaiting) return undefined;
  if (isAllDone(moveIn) && !isBalanceDue) return 'finish';

  const needs = (name: string) => tasks.some((task) => task.name === name && task.actionRequired);
  const moveInDate = readDate(moveInOn);
  const mustSign =
    leaseDocument && !leaseDocument.signedByCurrentUser && leaseDocument.status !== 'Finalized';
  const mustStay =
    !moveInDate ||
    now <= moveInDate ||
    mustSign ||
    (obligatedUtilitiesRequired && needs('UtilitySetup')) ||
    needs('ResidentBenefitPackage');
  return mustStay ? undefined : 'skip';
}
