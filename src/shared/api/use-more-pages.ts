import type { CombinedError } from '@urql/core';
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { onReconnect } from '@/shared/platform/connection';

/**
 * Loads the further pages of a list, one at a time. `next` is missing while there is no further page; when a
 * page is asked for then, it loads as soon as it can. One that has failed loads when the phone has a network
 * again, because at the end of a list one can't scroll there a second time.
 */
export function useMorePages(next: (() => Promise<{ error?: CombinedError }>) | undefined) {
  const [isLoadingMore, setIsLoadingMore] = useState(false);
  const [failure, setFailure] = useState<CombinedError>();
  const isWished = useRef(false);
  // Set at once: a list may ask several times before it is drawn again.
  const isBusy = useRef(false);

  const loadMore = async () => {
    isWished.current = !next;
    if (!next || isBusy.current) return;
    isBusy.current = true;
    setIsLoadingMore(true);
    try {
      const { error } = await next();
      setFailure(error);
    } finally {
      isBusy.current = false;
      setIsLoadingMore(false);
    }
  };

  useEffect(() => {
    if (next && isWished.current) void loadMore();
  });
  const tryAgain = useEffectEvent(() => void loadMore());
  // Each failure listens anew: a phone may say that it has a network a moment before that is of use.
  useEffect(() => (failure ? onReconnect(() => tryAgain()) : undefined), [failure]);
  return { loadMore, isLoadingMore };
}
