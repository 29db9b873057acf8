import { mergeRefs } from 'design-system';
import type { Ref } from 'react';
import { StyleSheet } from 'react-native';
import type { KeyboardAwareScrollViewRef } from 'react-native-keyboard-controller';
import { PageSharedScrollView, type PageSharedScrollViewProps } from '../page-shared-scroll-view';
import { usePageV2Body } from './use-page-v2-body';

type PageScrollViewV2Props = PageSharedScrollViewProps & { refreshEnabled?: boolean };

/** A page's body that scrolls: the title, then the content. The keyboard covers no field in it. */
export function PageScrollViewV2({
  ref,
  refreshEnabled = false,
  enabled = true,
  style,
  contentContainerStyle,
  children,
  ...scrollViewProps
}: PageScrollViewV2Props) {
  const body = usePageV2Body(refreshEnabled);
  return (
    <PageSharedScrollView
      refreshControl={body.refreshControl}
      {...scrollViewProps}
      enabled={enabled}
      ref={mergeRefs([
        ref,
        body.animatedScrollViewRef as unknown as Ref<KeyboardAwareScrollViewRef> | undefined,
      ])}
      style={[styles.scrollView, style]}
      contentContainerStyle={[body.contentContainerStyle, contentContainerStyle]}
    >
      {body.title}
      {children}
    </PageSharedScrollView>
  );
}

const styles = StyleSheet.create({ scrollView: { flex: 1 } });
