import { useBottomInset, useHeaderTitle, useResponsiveLayout } from 'design-system';
import type { ReactNode } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import type { PageHeaderConfig } from './page-header-config';
import { PageRefreshControl } from './page-refresh-control';
import { PageSharedScrollView, type PageSharedScrollViewProps } from './page-shared-scroll-view';
import { styleSheet } from './page-styles';

type PageScrollViewProps = {
  header: PageHeaderConfig;
  keyboard?: PageSharedScrollViewProps;
  refreshEnabled?: boolean;
  contentContainerStyle?: StyleProp<ViewStyle>;
  children?: ReactNode;
};

/** A scrolling page: its title, then the content. */
export const PageScrollView = ({
  header,
  keyboard,
  refreshEnabled = false,
  contentContainerStyle,
  children,
}: PageScrollViewProps) => {
  const { isLandscapeLayout } = useResponsiveLayout();
  const bottomInset = useBottomInset();
  const { scrollHandler, Title } = useHeaderTitle({ ...header, isLandscapeLayout });

  return (
    <PageSharedScrollView
      {...keyboard}
      onScroll={scrollHandler}
      contentContainerStyle={[
        styleSheet.container(isLandscapeLayout, bottomInset),
        contentContainerStyle,
      ]}
      refreshControl={refreshEnabled ? <PageRefreshControl /> : undefined}
    >
      {!header.showHeader && <Title />}
      {children}
    </PageSharedScrollView>
  );
};
