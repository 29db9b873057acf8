import { useIsFocused, usePreventRemove } from 'expo-router';
import { useBuyFlowStore } from '../buy-flow-store';

/** What a resident does to leave. Whatever else closes the screen is the app's own way. */
const leaving = ['GO_BACK', 'POP'];

/** While an address is checked or a policy bought, the back key does nothing. */
export function useBlockBackWhileBusy() {
  const isFocused = useIsFocused();
  const isBusy = useBuyFlowStore((state) => state.showFullscreenLoadingSpinner);
  usePreventRemove(isFocused && isBusy, ({ data: { action }, repeat }) => {
    if (!leaving.includes(action.type)) repeat();
  });
}
