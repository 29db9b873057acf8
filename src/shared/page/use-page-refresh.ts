import { impactAsync } from 'expo-haptics';
import { use, useState } from 'react';
import { useStore } from 'zustand';
import { ScreenAnswersContext } from '@/shared/api/screen-answers';
import { usePageContext } from './page-context';

/** Whether a section of the page is loading, and what a pull does: load all that the screen shows again. */
export const usePageRefresh = () => {
  const questions = use(ScreenAnswersContext)?.questions;
  const { refreshHandlerStore } = usePageContext();
  const refreshHandlers = useStore(refreshHandlerStore, (state) => state.refreshHandlers);
  const isLoading = useStore(refreshHandlerStore, ({ refreshers }) =>
    refreshers.some((refresher) => refresher.refreshing),
  );
  const [isPulled, setIsPulled] = useState(false);

  const onRefresh = async () => {
    impactAsync().catch(() => {}); // A device that can't vibrate refreshes all the same.
    setIsPulled(true);
    await Promise.allSettled([
      ...refreshHandlers.map((handler) => handler.onRefresh()),
      ...[...(questions ?? [])].map((refresh) => refresh()),
    ]);
    setIsPulled(false);
  };

  return { refreshing: isPulled || isLoading, onRefresh };
};
