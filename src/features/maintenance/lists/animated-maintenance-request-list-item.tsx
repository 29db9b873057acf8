import { Divider } from 'design-system';
import Animated, { Easing, SlideInRight } from 'react-native-reanimated';
import { StyleSheet } from 'react-native-unistyles';
import { MaintenanceRequestListItem } from '../maintenance-request-list-item';
import type { ListedRequest } from '../use-maintenance-requests';

const slideIn = SlideInRight.delay(300)
  .duration(1000)
  .easing(Easing.out(Easing.poly(6)));

type AnimatedMaintenanceRequestListItemProps = {
  item: ListedRequest;
  homePageV2: boolean;
  /** The request that the resident has just sent. */
  newId?: string;
  isFirst: boolean;
  isLast: boolean;
};

/** A row of the card that a tab's requests form together. One that was just sent slides in. */
export function AnimatedMaintenanceRequestListItem({
  item,
  homePageV2,
  newId,
  isFirst,
  isLast,
}: AnimatedMaintenanceRequestListItemProps) {
  return (
    <Animated.View
      entering={item.id === newId ? slideIn : undefined}
      style={[styles.row, isFirst && styles.first, isLast && styles.last]}
    >
      <MaintenanceRequestListItem
        item={item}
        homePageV2={homePageV2}
        style={roundedAt(isFirst, isLast)}
      />
      {!isLast && <Divider style={styles.divider} />}
    </Animated.View>
  );
}

/** One style, as a link hands it to its row. */
const roundedAt = (isFirst: boolean, isLast: boolean) => {
  if (isFirst && isLast) return styles.rounded;
  return isFirst ? styles.roundedTop : isLast && styles.roundedBottom;
};

const styles = StyleSheet.create((theme) => {
  const corner = theme.shape.corner.md;
  const roundedTop = { borderTopLeftRadius: corner, borderTopRightRadius: corner };
  const roundedBottom = { borderBottomLeftRadius: corner, borderBottomRightRadius: corner };
  return {
    row: {
      marginHorizontal: theme.spacing.md,
      borderLeftWidth: 1,
      borderRightWidth: 1,
      borderColor: theme.colors.outlineLight,
      backgroundColor: theme.colors.containerLowest,
      // A pressed row would stick out of the card's corners.
      overflow: 'hidden',
    },
    first: { ...roundedTop, borderTopWidth: 1, marginTop: theme.spacing.md },
    last: { ...roundedBottom, borderBottomWidth: 1 },
    rounded: { borderRadius: corner },
    roundedTop,
    roundedBottom,
    divider: { marginLeft: 92 },
  };
});
