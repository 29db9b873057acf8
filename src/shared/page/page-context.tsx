import { createContext, useContext, useState, type ReactNode, type RefObject } from 'react';
import type { KeyboardAwareScrollViewRef } from 'react-native-keyboard-controller';
import { createRefreshHandlerStore, type RefreshHandlerStore } from './refresh-handler-store';

type PageScrollViewRef = RefObject<KeyboardAwareScrollViewRef | null>;

type PageContextValue = {
  /** The page's scroll view; the last one mounted. */
  scrollViewRef: PageScrollViewRef;
  refreshHandlerStore: RefreshHandlerStore;
  /** A button floats over the end of the content, which needs room to scroll clear of it. */
  hasFloatingButton: boolean;
  /** The page has room at its edges, which a scroll view in it takes into its content. */
  isModal: boolean;
  /** False outside any page. */
  isPage: boolean;
};

/** Outside any page, everything shares one context. */
export const PageContext = createContext<PageContextValue>({
  scrollViewRef: { current: null },
  refreshHandlerStore: createRefreshHandlerStore(),
  hasFloatingButton: false,
  isModal: false,
  isPage: false,
});

export const usePageContext = () => useContext(PageContext);

type PageProviderProps = {
  scrollViewRef: PageScrollViewRef;
  hasFloatingButton?: boolean;
  isModal?: boolean;
  children: ReactNode;
};

export const PageProvider = ({
  scrollViewRef,
  hasFloatingButton = false,
  isModal = false,
  children,
}: PageProviderProps) => {
  const [refreshHandlerStore] = useState(createRefreshHandlerStore);
  return (
    <PageContext
      value={{
        scrollViewRef,
        refreshHandlerStore,
        hasFloatingButton,
        isModal,
        isPage: true,
      }}
    >
      {children}
    </PageContext>
  );
};
