import { useIsFocused, usePreventRemove } from 'expo-router';
import { useBuyFlowStore } from '../buy-flow-store';

/** The router's actions when a resident goes back. Any other comes from the app itself, and passes. */
const leaving = ['GO_BACK', 'POP'];

/** While an address is checked or a policy bought, the back key does nothing. */
export function useBlockBackWhileBusy() {
  const isFocused = useIsFocused();
  const isBusy = useBuyFlowStore((state) => state.showFullscreenLoadingSpinner);
  usePreventRemove(isFocused && isBusy, ({ data: { action }, repeat }) => {
    if (!leaving.includes(action.type)) repeat();
  });
}
