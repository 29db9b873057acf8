import { mergeRefs } from 'design-system';
import {
  createElement,
  isValidElement,
  type ComponentType,
  type ReactElement,
  type Ref,
} from 'react';
import { StyleSheet, type FlatList } from 'react-native';
import Animated, { type FlatListPropsWithLayout } from 'react-native-reanimated';
import { usePageV2Body } from './use-page-v2-body';

type PageFlatListV2Props<Item> = Omit<
  FlatListPropsWithLayout<Item>,
  'ref' | 'ListHeaderComponent'
> & {
  ListHeaderComponent?: ComponentType | ReactElement | null;
  ref?: Ref<FlatList<Item>>;
  refreshEnabled?: boolean;
};

/** A page's body that is a list: the title, the list's own header, then the rows. */
export function PageFlatListV2<Item>({
  ref,
  refreshEnabled = false,
  ListHeaderComponent: Header,
  style,
  contentContainerStyle,
  ...listProps
}: PageFlatListV2Props<Item>) {
  const body = usePageV2Body(refreshEnabled);
  const header = isValidElement(Header) || !Header ? Header : createElement(Header);
  return (
    <Animated.FlatList
      refreshControl={body.refreshControl}
      {...listProps}
      ref={mergeRefs([ref, body.animatedScrollViewRef as Ref<FlatList<Item>> | undefined])}
      style={[styles.list, style]}
      contentContainerStyle={[body.contentContainerStyle, contentContainerStyle]}
      keyboardShouldPersistTaps="handled"
      scrollEventThrottle={16}
      ListHeaderComponent={
        body.isLandscapeLayout && !body.title && !header ? undefined : (
          <>
            {body.title}
            {header}
          </>
        )
      }
    />
  );
}

const styles = StyleSheet.create({ list: { flex: 1 } });
