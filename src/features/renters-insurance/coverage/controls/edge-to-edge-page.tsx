import type { ReactNode } from 'react';
import { View } from 'react-native';
import { StyleSheet } from 'react-native-unistyles';
import { Page, type PageProps } from '@/shared/page/page';
import type { PageSharedScrollViewProps } from '@/shared/page/page-shared-scroll-view';
import { pageStyles } from '@/shared/page/page-styles';

type EdgeToEdgePageProps = Omit<PageProps<never>, 'isModal' | 'hideFeedbackFab' | 'containerStyle'>;

/** A page without padding, for a picture or a line that reaches from edge to edge. */
export const EdgeToEdgePage = (props: EdgeToEdgePageProps) => (
  <Page isModal hideFeedbackFab containerStyle={pageStyles.edgeToEdge} {...props} />
);

/** What scrolls in such a page. It has no padding either. */
export const EdgeToEdgeScrollView = ({
  contentContainerStyle,
  ...scrollView
}: PageSharedScrollViewProps) => (
  <Page.ContextScrollView
    {...scrollView}
    style={pageStyles.edgeToEdgeScrollView}
    contentContainerStyle={[styles.content, contentContainerStyle]}
  />
);

/** The same with room around texts and fields. */
export const ContentScrollView = ({ children }: { children: ReactNode }) => (
  <EdgeToEdgeScrollView enabled>
    <View style={styles.inset}>{children}</View>
  </EdgeToEdgeScrollView>
);

const styles = StyleSheet.create((theme) => ({
  content: { flexGrow: 1, paddingHorizontal: 0, paddingTop: 0, paddingBottom: 0 },
  inset: { flexGrow: 1, gap: theme.spacing.md, padding: theme.spacing.md },
}));
