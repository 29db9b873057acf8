import { FlashList, type FlashListProps } from '@shopify/flash-list';
import {
  composeEventHandlers,
  useBottomInset,
  useHeaderTitle,
  useResponsiveLayout,
} from 'design-system';
import type { ComponentType } from 'react';
import { ListRow } from './list-row';
import { PageContext, usePageContext } from './page-context';
import type { PageHeaderConfig } from './page-header-config';
import { PageRefreshControl } from './page-refresh-control';
import { PageSharedScrollView, type PageSharedScrollViewProps } from './page-shared-scroll-view';
import { styleSheet } from './page-styles';
import { useKeepScrollPosition } from './use-keep-scroll-position';

/** The page brings its own scroll view, and puts its title above the list's own header. */
export type PageListProps<Item> = Omit<
  FlashListProps<Item>,
  'renderScrollComponent' | 'ListHeaderComponent'
> & { ListHeaderComponent?: ComponentType | null };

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
  const place = useKeepScrollPosition();
  const page = usePageContext();

  return (
    // In a modal page the scroll view reaches over its edges, which a list would cut off. So it is told that
    // this is none.
    <PageContext value={{ ...page, isModal: false }}>
      <FlashList
        drawDistance={200}
        {...place}
        CellRendererComponent={ListRow}
        refreshControl={refreshEnabled ? <PageRefreshControl /> : undefined}
        {...listProps}
        // These go to the scroll component this way, as another component for each of them would start at the
        // top.
        overrideProps={keyboard}
        renderScrollComponent={PageSharedScrollView}
        onScroll={composeEventHandlers(scrollHandler, onScroll)}
        contentContainerStyle={[
          styleSheet.container(isLandscapeLayout, bottomInset),
          contentContainerStyle,
          place.contentContainerStyle,
        ]}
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
