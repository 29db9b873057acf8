import { useEffect, useEffectEvent, useState } from 'react';
import { useClient } from 'urql';
import { findUnfinished } from './unfinished-request';
import { findSent, type Owner } from './request-sending';

/** The request of an earlier intake, if it came through unseen. Undefined while the app looks whether the server has that request. */
export function useUnfinishedRequest(owner: Owner) {
  const client = useClient();
  const [unfinished, setUnfinished] = useState<
    Awaited<ReturnType<typeof findUnfinished>> | undefined
  >(() => (findSent(owner) ? undefined : {}));
  const look = useEffectEvent(() => findUnfinished(owner, client));
  const isKnown = unfinished !== undefined;
  useEffect(() => {
    if (!isKnown) void look().then(setUnfinished);
  }, [isKnown]);
  return unfinished;
}
