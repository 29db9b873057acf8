import type { ReactNode } from 'react';
import { View } from 'react-native';
import { PageHeader } from '../page-header';
import type { HeaderRightProps, PageHeaderConfig } from '../page-header-config';

export type PageHeaderV2Props = Pick<PageHeaderConfig, 'title' | 'headerTitle' | 'withTabs'> & {
  headerRight?: ReactNode | ((props: HeaderRightProps) => ReactNode);
  /** The title stands still in the header. */
  staticHeader?: boolean;
};

/** Declares the stack header of a page, and the document's title while the page is in front. */
export const PageHeaderV2 = ({
  headerRight,
  staticHeader = false,
  ...header
}: PageHeaderV2Props) => (
  <PageHeader
    {...header}
    showHeader={staticHeader}
    installTitle={false}
    headerRight={
      headerRight
        ? (props) => (
            <View style={props.style}>
              {typeof headerRight === 'function' ? headerRight(props) : headerRight}
            </View>
          )
        : undefined
    }
  />
);
