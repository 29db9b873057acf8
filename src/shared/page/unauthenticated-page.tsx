import type { ReactNode } from 'react';
import { KeyboardProvider } from 'react-native-keyboard-controller';
import { PageFlatList, type PageListProps } from './page-flat-list';
import { PageHeader } from './page-header';
import type { PageHeaderConfig } from './page-header-config';
import { PageScrollView } from './page-scroll-view';
import { PageWrapper } from './page-wrapper';

type UnauthenticatedPageProps<Item> = {
  header: PageHeaderConfig;
  children?: ReactNode;
  listProps?: PageListProps<Item>;
  testID?: string;
};

/**
 * The frame of the pages that are there while signed out: a header and a body. They stand outside the
 * layout that gives all other pages their keyboard handling, so this one brings its own.
 */
export const UnauthenticatedPage = <Item,>({
  header,
  children,
  listProps,
  testID,
}: UnauthenticatedPageProps<Item>) => {
  const body = () => {
    if (header.showHeader) return children;
    if (!listProps) return <PageScrollView header={header}>{children}</PageScrollView>;
    return children === undefined && <PageFlatList header={header} {...listProps} />;
  };

  return (
    <>
      <PageHeader installTitle={false} hasWayOut {...header} />
      <KeyboardProvider>
        <PageWrapper testID={testID}>{body()}</PageWrapper>
      </KeyboardProvider>
    </>
  );
};
