import { useEffect, useId } from 'react';
import { useFocusEffect } from '@/shared/navigation/use-focus-effect';
import { useBuyFlowStore } from '../buy-flow-store';

/** Disables "Next" while something on the step isn't right. Each caller has its own lock. */
export function useSetBuyFlowNavigationDisabled(isDisabled: boolean) {
  const id = useId();
  const setDisabled = useBuyFlowStore((state) => state.setNavigationDisabled);
  useFocusEffect(() => setDisabled(id, isDisabled), [setDisabled, id, isDisabled]);
  useEffect(() => () => setDisabled(id, false), [setDisabled, id]);
}

export const useIsBuyFlowNavigationDisabled = () =>
  useBuyFlowStore((state) => state.navigationDisabledStates.size > 0);
