import { createStore, type StoreApi } from 'zustand';

type RefreshHandler = { id: string; onRefresh: () => Promise<unknown> };
type Refresher = { id: string; refreshing: boolean };

type RefreshHandlers = {
  refreshHandlers: RefreshHandler[];
  refreshers: Refresher[];
  /** An id that is there keeps its first handler; its loading flag is replaced. */
  registerRefreshHandler: (section: RefreshHandler & Refresher) => void;
  unregisterRefreshHandler: (id: string) => void;
};

export type RefreshHandlerStore = StoreApi<RefreshHandlers>;

const without = <Entry extends { id: string }>(entries: Entry[], id: string) =>
  entries.filter((entry) => entry.id !== id);

/** The data sections of one page: how to load each again, and whether it is loading. */
export const createRefreshHandlerStore = (): RefreshHandlerStore =>
  createStore((set) => ({
    refreshHandlers: [],
    refreshers: [],
    registerRefreshHandler: ({ id, refreshing, onRefresh }) =>
      set(({ refreshHandlers, refreshers }) => ({
        refreshers: [...without(refreshers, id), { id, refreshing }],
        ...(!refreshHandlers.some((handler) => handler.id === id) && {
          refreshHandlers: [...refreshHandlers, { id, onRefresh }],
        }),
      })),
    unregisterRefreshHandler: (id) =>
      set(({ refreshHandlers, refreshers }) => ({
        refreshHandlers: without(refreshHandlers, id),
        refreshers: without(refreshers, id),
      })),
  }));
