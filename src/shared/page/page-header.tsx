import { useLatestElement, useResponsiveLayout, useScreenOptions } from 'design-system';
import { useIsFocused } from 'expo-router';
import { Head } from './head';
import type { PageHeaderConfig } from './page-header-config';
import { headerAdjustmentStylesheet } from './page-styles';
import { usePageHeaderOptions } from './use-page-header-options';

type PageHeaderProps = Pick<
  PageHeaderConfig,
  | 'title'
  | 'headerTitle'
  | 'showHeader'
  | 'headerRight'
  | 'withTabs'
  | 'installTitle'
  | 'headerTitleTextProps'
  | 'headerTitleContainerStyle'
> & { hasWayOut?: boolean };

/** Declares the stack header of an ordinary page; it draws nothing in the page. */
export const PageHeader = ({ title, headerTitle, headerRight, ...options }: PageHeaderProps) => {
  const isFocused = useIsFocused();
  const { isLandscapeLayout } = useResponsiveLayout();
  const shownTitle = headerTitle ?? title;
  const right = useLatestElement(
    headerRight?.({
      style: headerAdjustmentStylesheet.headerRightAdjustments(isLandscapeLayout),
      isLandscapeLayout,
    }),
  );

  useScreenOptions(
    'frame',
    usePageHeaderOptions({
      ...options,
      title: shownTitle,
      headerRight: headerRight && right,
    }),
  );
  return isFocused && <Head title={shownTitle} />;
};
