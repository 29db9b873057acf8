import { useCallback, useMemo } from 'react';
import { useBuyFlowForm, useBuyFlowValue } from './buy-flow-form';
import { CoverageSchema, type Coverage } from '../offer-schemas';

/** The coverages that are chosen, and the way to choose others: always all at once. */
export function useCurrentCoverageList() {
  const { setValue } = useBuyFlowForm();
  const chosen = useBuyFlowValue('policy.coverageList');
  const coverages = useMemo(() => chosen.map((item) => CoverageSchema.parse(item)), [chosen]);
  const replace = useCallback(
    (next: readonly Coverage[]) => setValue('policy.coverageList', [...next]),
    [setValue],
  );
  return [coverages, replace] as const;
}
