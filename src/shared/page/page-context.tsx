import { createContext, useContext, useState, type ReactNode, type RefObject } from 'react';
import type { KeyboardAwareScrollViewRef } from 'react-native-keyboard-controller';
import { createRefreshHandlerStore, type RefreshHandlerStore } from './refresh-handler-store';

export type PageScrollViewRef = RefObject<KeyboardAwareScrollViewRef | null>;

type PageContextValue = {
  /** The page's scroll view; the last one mounted. */
  scrollViewRef: PageScrollViewRef;
  refreshHandlerStore: RefreshHandlerStore;
};

/** Outside any page, everything shares one context. */
export const PageContext = createContext<PageContextValue>({
  scrollViewRef: { current: null },
  refreshHandlerStore: createRefreshHandlerStore(),
});

export const usePageContext = () => useContext(PageContext);

type PageProviderProps = { scrollViewRef: PageScrollViewRef; children: ReactNode };

export const PageProvider = ({ scrollViewRef, children }: PageProviderProps) => {
  const [refreshHandlerStore] = useState(createRefreshHandlerStore);
  return <PageContext value={{ scrollViewRef, refreshHandlerStore }}>{children}</PageContext>;
};
