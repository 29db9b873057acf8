import type { ScrollViewProps } from 'react-native';

type ListPlace = Pick<ScrollViewProps, 'contentContainerStyle' | 'onContentSizeChange'> & {
  extraData?: unknown;
};

const nothing: ListPlace = {};

/** What a list needs to stay where it is behind another page. On a phone it does so by itself. */
export const useKeepScrollPosition = () => nothing;
