import { create } from 'zustand';

type Log = (message: string, context: Record<string, unknown>) => void;

type BackdropStack = {
  /** Ids of the backdrops that are shown, oldest first. */
  backdropStackOrder: number[];
  isOpen?: boolean;
  log?: Log;
  addBackdrop: () => number;
  removeBackdrop: (id: number) => void;
  isTopBackdrop: (id: number) => boolean;
  setLog: (log: Log) => void;
};

/**
 * The backdrops of modal presentations that dim a part of the screen. While one is there, the
 * backdrop of a dialog dims only the same part.
 */
export const useBackdropStackStore = create<BackdropStack>((set, get) => {
  let nextId = 0;
  return {
    backdropStackOrder: [],
    addBackdrop: () => {
      const id = nextId++;
      set((state) => ({ isOpen: true, backdropStackOrder: [...state.backdropStackOrder, id] }));
      return id;
    },
    removeBackdrop: (id) => {
      const { backdropStackOrder: before, log } = get();
      const backdropStackOrder = before.filter((other) => other !== id);
      if (backdropStackOrder.length === before.length) {
        log?.('useBackdropStackStore removeBackdrop called with missing id', {
          id,
          backdropStackOrder,
        });
      }
      set({ isOpen: backdropStackOrder.length > 0, backdropStackOrder });
    },
    isTopBackdrop: (id) => get().backdropStackOrder.at(-1) === id,
    setLog: (log) => set({ log }),
  };
});
