import type { ReactElement } from 'react';
import { RefreshControl, type StyleProp, type ViewStyle } from 'react-native';
import { useUnistyles } from 'react-native-unistyles';
import { usePageRefresh } from './use-page-refresh';

export type PullToRefreshProps = ReturnType<typeof usePageRefresh> & PageRefreshControlProps;

export type PageRefreshControlProps = {
  /** Given by the scroll view, which it wraps. */
  style?: StyleProp<ViewStyle>;
  children?: ReactElement;
};

/** Pulling a page down loads all its data sections again. */
export const PageRefreshControl = (scrollView: PageRefreshControlProps) => (
  <PullToRefresh {...usePageRefresh()} {...scrollView} />
);

export const PullToRefresh = (props: PullToRefreshProps) => {
  const { colors } = useUnistyles().theme;
  return (
    <RefreshControl
      colors={[colors.primary]}
      progressBackgroundColor={colors.containerLowest}
      tintColor={colors.primary}
      {...props}
    />
  );
};
