import { useHeaderTitleV2, useResponsiveLayout } from 'design-system';
import type { ReactNode } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import type { PageHeaderConfig } from '../page-header-config';
import { PageFlatListV2 } from './page-flat-list-v2';
import { PageHeaderV2, type PageHeaderV2Props } from './page-header-v2';
import { PageScrollViewV2 } from './page-scroll-view-v2';
import { PageStickyFooterV2 } from './page-sticky-footer-v2';
import { PageV2Provider } from './page-v2-context';
import { PageWrapperV2 } from './page-wrapper-v2';

type PageV2Props = PageHeaderV2Props &
  Pick<
    PageHeaderConfig,
    | 'hideTitle'
    | 'animateHeaderTitle'
    | 'headerTitleTextProps'
    | 'headerTitleContainerStyle'
    | 'contentBackgroundColor'
    | 'headerBackgroundColor'
    | 'animateHeaderBackground'
    | 'headerBackgroundStyle'
    | 'transparent'
  > & {
    containerStyle?: StyleProp<ViewStyle>;
    /** Changes nothing on a phone. */
    hideKeyboardToolbar?: boolean;
    testID?: string;
    children?: ReactNode;
  };

/** The frame of a page that brings its own body: `PageV2.List`, `PageV2.ScrollView` or anything else. */
export const PageV2 = ({
  title,
  headerTitle,
  headerRight,
  staticHeader = false,
  withTabs,
  animateHeaderTitle,
  containerStyle,
  testID,
  children,
  ...look
}: PageV2Props) => {
  const { isLandscapeLayout } = useResponsiveLayout();
  const { animatedScrollViewRef, Title } = useHeaderTitleV2({
    ...look,
    title,
    isLandscapeLayout,
    animateHeaderTitle: staticHeader ? false : animateHeaderTitle,
  });
  return (
    <>
      <PageHeaderV2 {...{ title, headerTitle, headerRight, staticHeader, withTabs }} />
      <PageV2Provider
        showInlineTitle={!staticHeader}
        animatedScrollViewRef={animatedScrollViewRef}
        Title={Title}
      >
        <PageWrapperV2 style={containerStyle} testID={testID}>
          {children}
        </PageWrapperV2>
      </PageV2Provider>
    </>
  );
};

PageV2.List = PageFlatListV2;
PageV2.ScrollView = PageScrollViewV2;
PageV2.StickyFooter = PageStickyFooterV2;
