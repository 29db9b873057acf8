import { LegendList, type LegendListProps } from '@legendapp/list/react-native';
import {
  composeEventHandlers,
  useBottomInset,
  useHeaderTitle,
  useResponsiveLayout,
} from 'design-system';
import type { ComponentType, ReactNode } from 'react';
import { PageContext, usePageContext } from './page-context';
import type { PageHeaderConfig } from './page-header-config';
import { PageRefreshControl } from './page-refresh-control';
import { PageSharedScrollView, type PageSharedScrollViewProps } from './page-shared-scroll-view';
import { styleSheet } from './page-styles';

/** The page brings its own scroll view, and puts its title above the list's own header. */
export type PageListProps<Item> = Omit<
  LegendListProps<Item>,
  'children' | 'data' | 'renderItem' | 'renderScrollComponent' | 'ListHeaderComponent'
> & {
  data: readonly Item[];
  renderItem: (row: { item: Item; index: number }) => ReactNode;
  ListHeaderComponent?: ComponentType | null;
};

type PageFlatListProps<Item> = PageListProps<Item> & {
  header: PageHeaderConfig;
  keyboard?: PageSharedScrollViewProps;
  refreshEnabled?: boolean;
};

/** A page that is a list: its title, the list's header, then the rows. */
export const PageFlatList = <Item,>({
  header,
  keyboard,
  refreshEnabled = false,
  ListHeaderComponent,
  onScroll,
  contentContainerStyle,
  ...listProps
}: PageFlatListProps<Item>) => {
  const { isLandscapeLayout } = useResponsiveLayout();
  const bottomInset = useBottomInset();
  const { scrollHandler, Title } = useHeaderTitle({ ...header, isLandscapeLayout });
  const page = usePageContext();
  const contentStyles = [
    styleSheet.container(isLandscapeLayout, bottomInset),
    contentContainerStyle,
  ];

  return (
    // In a modal page the scroll view reaches over its edges, which a list would cut off. So it is told that
    // this isn't one.
    <PageContext value={{ ...page, isModal: false }}>
      <LegendList
        drawDistance={200}
        // The guess until a row is measured. A low one keeps enough views ready.
        estimatedItemSize={60}
        recycleItems
        // Out of reach of both ends, the list forgets that it has asked for more rows. Nothing is loaded at
        // its start, so that has no reach.
        onStartReachedThreshold={0}
        refreshControl={refreshEnabled ? <PageRefreshControl /> : undefined}
        {...listProps}
        renderScrollComponent={(props) => (
          // The list makes the styles into one, of which a browser would know only the first.
          <PageSharedScrollView {...props} {...keyboard} contentContainerStyle={contentStyles} />
        )}
        onScroll={composeEventHandlers(scrollHandler, onScroll)}
        contentContainerStyle={contentStyles}
        ListHeaderComponent={
          <>
            {!header.showHeader && <Title />}
            {ListHeaderComponent && <ListHeaderComponent />}
          </>
        }
      />
    </PageContext>
  );
};
