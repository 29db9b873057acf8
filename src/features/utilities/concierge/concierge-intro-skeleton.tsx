/*
 * Draws the placeholder of the concierge introduction: an image, a headline with text, two columns
 * side by side and a closing block with two buttons. It takes no props and keeps no state, and
 * both components draw on the one style sheet at the end.
 */
import { Skeleton, SkeletonText } from 'design-system';
import { View } from 'react-native';
import { StyleSheet } from 'react-native-unistyles';

/** Stands where the introduction will, line for line. */
export const ConciergeIntroSkeleton = () => (
  <View aria-busy testID="concierge-intro-skeleton" style={styles.page}>
    <Skeleton style={styles.image} />
    <View>
      <SkeletonText type="headline" size="small" />
      <SkeletonText size="large" lines={2} />
    </View>
    <View style={styles.columns}>
      <ColumnSkeleton />
      <ColumnSkeleton />
    </View>
    <View style={styles.decision}>
      <SkeletonText size="small" lines={2} />
      <Skeleton style={styles.button} />
      <Skeleton style={styles.button} />
    </View>
  </View>
);

/**
 * May stand below its first use, since it is read only when the skeleton renders, after the module
 * has been evaluated.
 */
const ColumnSkeleton = () => (
  <View style={styles.column}>
    <SkeletonText size="small" />
    {[0, 1, 2].map((row) => (
      <View key={row} style={styles.row}>
        <Skeleton style={styles.tile} />
        <SkeletonText style={styles.name} />
      </View>
    ))}
  </View>
);

const styles = StyleSheet.create((theme) => ({
  page: { flexGrow: 1, gap: theme.spacing.lg },
  image: { alignSelf: 'center', width: 180, height: 126 },
  columns: { flexDirection: 'row', gap: theme.spacing.md },
  column: { flex: 1, gap: theme.spacing.sm },
  row: { flexDirection: 'row', alignItems: 'center', gap: theme.spacing.xs },
  tile: { width: 32, height: 32 },
  name: { flex: 1 },
  decision: { marginTop: 'auto', gap: theme.spacing.xs },
  button: { height: 48, borderRadius: theme.shape.corner.full },
}));
