import type { DocumentInput } from '@urql/core';
import { useAnswer } from '@/shared/api/use-answer';
import { useResidencyId } from './session-hooks';

type Home = { residencyId: string };

/** What the API says about the selected home. */
export function useHomeAnswer<Data, const InParts extends boolean = false>(
  query: DocumentInput<Data, Home>,
  options?: Omit<Parameters<typeof useAnswer<Data, Home, InParts>>[0], 'query' | 'variables'>,
) {
  const residencyId = useResidencyId();
  return useAnswer<Data, Home, InParts>({ ...options, query, variables: { residencyId } });
}
