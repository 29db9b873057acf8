import type { ReactNode } from 'react';
import { View } from 'react-native';
import { StyleSheet } from 'react-native-unistyles';
import { EdgeToEdgeScrollView } from '../../coverage/controls/edge-to-edge-page';

type UploadBodyProps = { footer?: ReactNode; isCentred?: boolean; children: ReactNode };

/** A screen below the header of the upload: what it says scrolls, the ways on stay. */
export const UploadBody = ({ footer, isCentred, children }: UploadBodyProps) => (
  <View style={styles.body}>
    <EdgeToEdgeScrollView
      contentContainerStyle={[
        styles.content,
        !footer && styles.aboveEdge,
        isCentred && styles.centred,
      ]}
    >
      {children}
    </EdgeToEdgeScrollView>
    {footer}
  </View>
);

const styles = StyleSheet.create((theme, runtime) => ({
  body: { flex: 1, backgroundColor: theme.colors.containerLowest },
  content: {
    gap: theme.spacing.md,
    paddingHorizontal: theme.spacing.md,
    paddingTop: theme.spacing.lg,
    paddingBottom: theme.spacing.lg,
  },
  aboveEdge: { paddingBottom: runtime.insets.bottom + theme.spacing.lg },
  centred: { alignItems: 'center', justifyContent: 'center' },
}));
