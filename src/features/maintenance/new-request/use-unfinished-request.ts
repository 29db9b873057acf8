import { useEffect, useEffectEvent, useState } from 'react';
import { useClient } from 'urql';
import { findUnfinished, hasKeptDescription } from './kept-description';
import type { Owner } from './request-sending';

/** What an earlier intake has left. Undefined while the app looks whether the server has that request. */
export function useUnfinishedRequest(owner: Owner) {
  const client = useClient();
  const [unfinished, setUnfinished] = useState<
    Awaited<ReturnType<typeof findUnfinished>> | undefined
  >(() => (hasKeptDescription(owner) ? undefined : { description: '' }));
  const look = useEffectEvent(() => findUnfinished(owner, client));
  const isKnown = unfinished !== undefined;
  useEffect(() => {
    if (!isKnown) void look().then(setUnfinished);
  }, [isKnown]);
  return unfinished;
}
