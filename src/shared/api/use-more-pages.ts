import { useEffect, useRef, useState } from 'react';

/**
 * Loads the further pages of a list, one at a time. `next` is missing while nothing more can be had; a
 * page that is wished for too early comes as soon as it can.
 */
export function useMorePages(next: (() => Promise<unknown>) | undefined) {
  const [isLoadingMore, setIsLoadingMore] = useState(false);
  const isWished = useRef(false);
  // Set at once: a list may ask several times before it is drawn again.
  const isBusy = useRef(false);

  const loadMore = async () => {
    isWished.current = !next;
    if (!next || isBusy.current) return;
    isBusy.current = true;
    setIsLoadingMore(true);
    try {
      await next();
    } finally {
      isBusy.current = false;
      setIsLoadingMore(false);
    }
  };

  useEffect(() => {
    if (next && isWished.current) void loadMore();
  });
  return { loadMore, isLoadingMore };
}
