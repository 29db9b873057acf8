import type { ReactNode } from 'react';
import { View } from 'react-native';
import { StyleSheet } from 'react-native-unistyles';
import { Page } from '@/shared/page/page';

type UploadBodyProps = { footer?: ReactNode; isCentred?: boolean; children: ReactNode };

/** A screen below the header of the upload: what it says scrolls, the ways on stay. */
export const UploadBody = ({ footer, isCentred, children }: UploadBodyProps) => (
  <View style={styles.body}>
    <Page.ContextScrollView
      style={styles.area}
      contentContainerStyle={[
        styles.content,
        !footer && styles.aboveEdge,
        isCentred && styles.centred,
      ]}
    >
      {children}
    </Page.ContextScrollView>
    {footer}
  </View>
);

// The page around it has no padding, so this brings its own.
const styles = StyleSheet.create((theme, runtime) => ({
  body: { flex: 1, backgroundColor: theme.colors.containerLowest },
  area: { marginHorizontal: 0, marginTop: 0, marginBottom: 0 },
  content: {
    flexGrow: 1,
    gap: theme.spacing.md,
    paddingHorizontal: theme.spacing.md,
    paddingTop: theme.spacing.lg,
    paddingBottom: theme.spacing.lg,
  },
  aboveEdge: { paddingBottom: runtime.insets.bottom + theme.spacing.lg },
  centred: { alignItems: 'center', justifyContent: 'center' },
}));
