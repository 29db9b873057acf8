import { useCallback, useMemo } from 'react';
import { useWatch } from 'react-hook-form';
import { useBuyFlowForm } from '../flow/buy-flow-form';
import { CoverageSchema, type Coverage } from '../offer-schemas';

/** The coverages that are chosen, and the way to choose others: always all at once. */
export function useCurrentCoverageList() {
  const { control, setValue } = useBuyFlowForm();
  const chosen = useWatch({ control, name: 'policy.coverageList' });
  const coverages = useMemo(() => chosen.map((item) => CoverageSchema.parse(item)), [chosen]);
  const replace = useCallback(
    (next: readonly Coverage[]) => setValue('policy.coverageList', [...next]),
    [setValue],
  );
  return [coverages, replace] as const;
}
