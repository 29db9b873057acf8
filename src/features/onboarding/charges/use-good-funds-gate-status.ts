import { useIsFocused } from 'expo-router';
import { useEffect, useEffectEvent } from 'react';
import { graphql } from '@/shared/api/graphql';
import { ProblemError } from '@/shared/api/read-answer';
import { Datadog } from '@/shared/monitoring/datadog';
import { useHomeAnswer } from '@/shared/session/use-home-answer';
import { areChargesPosted } from './gate-display-state';

export const GoodFundsGateStatusQuery = graphql(`
  query GoodFundsGateStatus($residencyId: ID!) {
    goodFundsGateStatus(residencyId: $residencyId) {
      __typename
      ... on GoodFundsGateStatus {
        status
        messageKey
        earliestChargeDueOn
        gatingActive
      }
      ... on Problem {
        message
      }
    }
  }
`);

/** Whether the card of the charges names a balance that is due. Undefined until that is known. */
export function useIsBalanceDue(hasCard: boolean) {
  const { data, isLoading } = useHomeAnswer(GoodFundsGateStatusQuery, { pause: !hasCard });
  if (!hasCard) return false;
  if (isLoading) return undefined;
  const { gatingActive, status, messageKey } = data?.goodFundsGateStatus ?? {};
  return gatingActive !== false && status !== 'satisfied' && areChargesPosted(messageKey);
}

/**
 * Asks again this long after each focus: a payment takes a moment to count, and charges a minute to be
 * prepared.
 */
const RECHECKS_MS = [2_000, 60_000];

/**
 * Whether the charges have to be paid before the move-in, and how that stands. Until that is known, they have
 * to be.
 */
export function useGoodFundsGateStatus() {
  const { data, failure, isLoading, refresh } = useHomeAnswer(GoodFundsGateStatusQuery, {
    asksOnFocus: true,
  });
  const gate = data?.goodFundsGateStatus;
  const problem = failure instanceof ProblemError ? failure.problem : undefined;

  const hasProblem = problem !== undefined;
  const message = problem?.message;
  useEffect(() => {
    if (hasProblem) Datadog.logError('GoodFundsGateStatus problem', { message });
  }, [hasProblem, message]);

  const isFocused = useIsFocused();
  const recheck = useEffectEvent(() => {
    if (gate?.status !== 'satisfied') void refresh();
  });
  useEffect(() => {
    if (!isFocused) return undefined;
    const timers = RECHECKS_MS.map((wait) => setTimeout(() => recheck(), wait));
    return () => timers.forEach(clearTimeout);
  }, [isFocused, refresh]);

  return {
    status: gate?.status,
    messageKey: gate?.messageKey,
    earliestChargeDueOn: gate?.earliestChargeDueOn,
    gatingActive: gate?.gatingActive ?? true,
    /** The server has said that it can't tell. */
    error: hasProblem,
    /** For the first time: what is known stays while it is read again. */
    fetching: isLoading,
  };
}
