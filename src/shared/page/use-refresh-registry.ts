import { useEffect, useEffectEvent, useState } from 'react';
import { usePageContext } from './page-context';
import type { RefreshHandlerStore } from './refresh-handler-store';

const LEAST_SPINNER_TIME = 100;

export type RefreshableSection = {
  /** Unique within the page. The first one holds. */
  id: string;
  fetching: boolean;
  queryExecute: (options: { requestPolicy: 'network-only' }) => unknown;
};

/** Joins a data section to the pull-to-refresh of the given store while it is mounted. */
export const useRefreshRegistryOf = (
  store: RefreshHandlerStore,
  { id: firstId, fetching, queryExecute }: RefreshableSection,
) => {
  const [id] = useState(firstId);
  const [isPulled, setIsPulled] = useState(false);
  const refreshing = isPulled || fetching;
  const reload = useEffectEvent(() => void queryExecute({ requestPolicy: 'network-only' }));

  useEffect(() => {
    const { registerRefreshHandler, unregisterRefreshHandler } = store.getState();
    const onRefresh = async () => {
      setIsPulled(true);
      try {
        reload();
        await new Promise((resolve) => setTimeout(resolve, LEAST_SPINNER_TIME));
      } finally {
        setIsPulled(false);
      }
    };
    registerRefreshHandler({ id, refreshing, onRefresh });
    return () => unregisterRefreshHandler(id);
  }, [store, id, refreshing]);
};

/**
 * Joins a data section to its page's pull-to-refresh while it is mounted. To be called from inside
 * the page: its children, a row or the header of its list.
 */
export const useRefreshRegistry = (section: RefreshableSection) =>
  useRefreshRegistryOf(usePageContext().refreshHandlerStore, section);

/** The same, as a part of the page, for what its screen has loaded before it draws the page. */
export const RefreshedSection = (section: RefreshableSection) => {
  useRefreshRegistry(section);
  return null;
};
