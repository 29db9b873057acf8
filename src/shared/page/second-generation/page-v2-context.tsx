import type { useHeaderTitleV2 } from 'design-system';
import { createContext, use, useRef, type ReactNode } from 'react';
import type { KeyboardAwareScrollViewRef } from 'react-native-keyboard-controller';
import { PageProvider, usePageContext } from '../page-context';

type LinkedTitle = Partial<
  Pick<ReturnType<typeof useHeaderTitleV2>, 'animatedScrollViewRef' | 'Title'>
>;

type PageV2ContextValue = LinkedTitle & {
  isModal: boolean;
  /** The body begins with the title. */
  showInlineTitle: boolean;
};

const PageV2Context = createContext<PageV2ContextValue | undefined>(undefined);

type PageV2ProviderProps = Omit<PageV2ContextValue, 'isModal'> & {
  isModal?: boolean;
  children: ReactNode;
};

/** What the body of a page asks of its frame. Sections and forms in it find the same as in a `Page`. */
export function PageV2Provider({ isModal = false, children, ...title }: PageV2ProviderProps) {
  const scrollViewRef = useRef<KeyboardAwareScrollViewRef>(null);
  return (
    <PageProvider scrollViewRef={scrollViewRef}>
      <PageV2Context value={{ isModal, ...title }}>{children}</PageV2Context>
    </PageProvider>
  );
}

export function usePageV2Context() {
  const { refreshHandlerStore } = usePageContext();
  const page = use(PageV2Context);
  if (!page) throw new Error('usePageV2Context must be used within a PageV2Provider');
  return { ...page, refreshHandlerStore };
}
