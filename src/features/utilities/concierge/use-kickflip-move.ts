import { useState } from 'react';
import { useClient } from 'urql';
import { graphql } from '@/shared/api/graphql';
import { useSingleRun } from '@/shared/hooks/use-single-run';
import { useFocusEffect } from '@/shared/navigation/use-focus-effect';
import { useFeatures } from '@/shared/residency/use-features';
import { useResidencyId } from '@/shared/session/session-hooks';
import { forgetCall, isCallRemembered } from './remembered-call';

export const CreateKickflipMoveStatusMutation = graphql(`
  mutation CreateKickflipMoveStatus($residencyId: ID!) {
    createKickflipMove(input: { residencyId: $residencyId }) {
      __typename
      ... on KickflipMoveType {
        status
      }
      ... on Problem {
        message
      }
    }
  }
`);

/**
 * Two states that the app adds to the partner's: the partner couldn't be asked, and only this phone knows of
 * a call.
 */
const UNKNOWN = 'Unknown';
const NOTED = 'Noted';

/** The partner names each step of a move. Only "Pending" means that no call is booked. */
export const isKickflipScheduled = (status?: string | null) =>
  Boolean(status) && status !== 'Pending' && status !== UNKNOWN;

/** Whether the partner books the home's concierge calls, and has booked one. It is asked at each focus. */
export function useKickflipMove() {
  const client = useClient();
  const residencyId = useResidencyId();
  const features = useFeatures(['utility_concierge_kickflip']);
  const enabled = features.data?.utility_concierge_kickflip ?? false;
  const [status, setStatus] = useState<string>();

  const { run: checkStatus } = useSingleRun(async () => {
    const { data } = await client
      .mutation(CreateKickflipMoveStatusMutation, { residencyId })
      .toPromise();
    const move = data?.createKickflipMove;
    const said = move?.__typename === 'KickflipMoveType' ? move.status : undefined;
    if (isKickflipScheduled(said)) forgetCall(residencyId);
    const own = isCallRemembered(residencyId) ? NOTED : said;
    // When the partner can't be asked, what was known stays.
    setStatus((known) => own ?? known ?? UNKNOWN);
  });
  useFocusEffect(() => {
    if (enabled) void checkStatus();
  }, [enabled, checkStatus]);

  return {
    enabled,
    hasKickflipScheduled: isKickflipScheduled(status),
    /** Whether it is known who books, and if that is the partner, whether there is a call. */
    initialized: !features.fetching && (!enabled || status !== undefined),
  };
}
