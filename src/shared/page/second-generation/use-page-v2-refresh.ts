import { useStore } from 'zustand';
import { useRefreshRegistryOf, type RefreshableSection } from '../use-refresh-registry';
import { usePageV2Context } from './page-v2-context';

/** Whether a section of the page is loading, and what loads them all again. */
export function usePageV2Refresh() {
  const { refreshHandlerStore: store } = usePageV2Context();
  const refreshing = useStore(store, ({ refreshers }) =>
    refreshers.some((refresher) => refresher.refreshing),
  );
  const onRefresh = async () => {
    await Promise.all(store.getState().refreshHandlers.map((handler) => handler.onRefresh()));
  };
  return { refreshing, onRefresh };
}

/** Joins a data section to the pull-to-refresh of its page, or of its modal screen, while it is mounted. */
export const useRefreshRegistryV2 = (section: RefreshableSection) =>
  useRefreshRegistryOf(usePageV2Context().refreshHandlerStore, section);
