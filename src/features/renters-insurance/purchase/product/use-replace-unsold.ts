import { useCallback } from 'react';
import { useBuyFlowStore } from '../buy-flow-store';
import { useCurrentCoverageList } from '../flow/use-current-coverage-list';
import type { Coverage } from '../offer-schemas';
import { selectAddOns } from './add-on-rules';

export const contentsOf = (coverages: readonly Coverage[]) =>
  coverages.find(({ name }) => name === 'contents')?.amount?.value;
export const namesOf = (coverages: readonly Coverage[]) =>
  selectAddOns(coverages).map(({ name }) => name);

/** Replaces coverages that aren't sold any more, as after a move to another state, and notes what got lost. */
export function useReplaceUnsold() {
  const [coverages, replace] = useCurrentCoverageList();
  const noteAutomaticChange = useBuyFlowStore((state) => state.noteAutomaticChange);
  return useCallback(
    (next: readonly Coverage[]) => {
      // Earlier losses stay in the list: going back to the first state doesn't bring the add-ons back.
      const { lostAddOns } = useBuyFlowStore.getState().automaticChanges;
      noteAutomaticChange({ lostAddOns: [...new Set([...lostAddOns, ...namesOf(coverages)])] });
      const [chosen, movedContents] = [contentsOf(coverages), contentsOf(next)];
      if (chosen && movedContents && chosen !== movedContents)
        noteAutomaticChange({ movedContents });
      replace(next);
    },
    [coverages, noteAutomaticChange, replace],
  );
}
