import { useState } from 'react';

/** What a query last brought. A refresh that fails takes nothing away from what is shown. */
export function useLastAnswer<Data>(data: Data | null | undefined): Data | undefined {
  const [last, setLast] = useState(data ?? undefined);
  if (data && data !== last) setLast(data);
  return data ?? last;
}
