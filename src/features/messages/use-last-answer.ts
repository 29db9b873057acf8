import { useState } from 'react';

/**
 * What a query last brought: a refresh that fails takes nothing away from what is shown. `subject` names
 * what is asked about. When that changes, the answer about the last one is gone at once.
 */
export function useLastAnswer<Data>(
  data: Data | null | undefined,
  subject: string,
): Data | undefined {
  const [last, setLast] = useState<{ data?: Data; subject: string }>({ subject });
  if (last.subject === subject && (!data || data === last.data)) return last.data;
  const next = { data: data ?? undefined, subject };
  setLast(next);
  return next.data;
}
