import { Divider, SkeletonText } from 'design-system';
import { Fragment } from 'react';
import { View } from 'react-native';
import Animated, { FadeIn, FadeOut } from 'react-native-reanimated';
import { StyleSheet } from 'react-native-unistyles';

const rows = [1, 2, 3];

const SkeletonRow = () => (
  <View testID="conversation-list-loading" style={styles.row}>
    <View style={styles.texts}>
      <SkeletonText type="title" size="medium" style={styles.title} />
      <SkeletonText type="body" size="medium" style={styles.body} />
    </View>
  </View>
);

export const ConversationListSkeleton = () => (
  <Animated.View exiting={FadeOut.duration(150)}>
    {rows.map((row) => (
      <Fragment key={row}>
        {row > 1 && <Divider type="inset" />}
        <SkeletonRow />
      </Fragment>
    ))}
  </Animated.View>
);

/** Until the next page of the inbox is there. */
export const ConversationListFooterSkeleton = () => (
  <Animated.View entering={FadeIn.duration(200)} exiting={FadeOut.duration(150)}>
    {rows.map((row) => (
      <Fragment key={row}>
        <Divider type="inset" />
        <SkeletonRow />
      </Fragment>
    ))}
  </Animated.View>
);

const styles = StyleSheet.create((theme) => ({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: theme.spacing.md,
    padding: theme.spacing.md,
  },
  texts: { flex: 1, gap: theme.spacing.xs },
  title: { maxWidth: 200 },
  body: { maxWidth: 300 },
}));
