import { useState } from 'react';

/** A section's data, which takes its time and says how often it was loaded. */
export function useLoads(loadingTime: number) {
  const [fetching, setFetching] = useState(false);
  const [loads, setLoads] = useState(1);
  const queryExecute = () => {
    setFetching(true);
    setTimeout(() => {
      setFetching(false);
      setLoads((count) => count + 1);
    }, loadingTime);
  };
  return { fetching, queryExecute, words: `Loaded ${loads === 1 ? 'once' : `${loads} times`}` };
}
