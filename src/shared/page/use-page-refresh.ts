import { impactAsync } from 'expo-haptics';
import { useStore } from 'zustand';
import { usePageContext } from './page-context';

/** Whether a section of the page is loading, and what a pull does: load each of them again. */
export const usePageRefresh = () => {
  const { refreshHandlerStore } = usePageContext();
  const refreshing = useStore(refreshHandlerStore, ({ refreshers }) =>
    refreshers.some((refresher) => refresher.refreshing),
  );

  const onRefresh = async () => {
    impactAsync().catch(() => {}); // A device that can't vibrate refreshes all the same.
    const { refreshHandlers } = refreshHandlerStore.getState();
    await Promise.allSettled(refreshHandlers.map((handler) => handler.onRefresh()));
  };

  return { refreshing, onRefresh };
};
