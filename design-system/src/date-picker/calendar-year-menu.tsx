import { FlatList, View } from 'react-native';
import { StyleSheet } from 'react-native-unistyles';

import { PressableSurface } from '../press/pressable-surface';
import { Text } from '../text';

const COLUMNS = 3;
const ROW_HEIGHT = 56;
/** The years that can be typed. */
const FIRST_YEAR = 1900;
const LAST_YEAR = 2099;

type CalendarYearMenuProps = {
  /** Marked, and in sight when the menu opens. */
  year: number;
  firstYear?: number;
  lastYear?: number;
  onYearPress: (year: number) => void;
};

/** The years, in the place of the calendar's weeks. */
export function CustomCalendarYearMenu({
  year,
  firstYear = FIRST_YEAR,
  lastYear = LAST_YEAR,
  onYearPress,
}: CalendarYearMenuProps) {
  const first = Math.min(firstYear, year);
  const last = Math.max(lastYear, year);
  const years = Array.from({ length: last - first + 1 }, (_, offset) => first + offset);
  const row = Math.floor((year - first) / COLUMNS);
  return (
    <View role="radiogroup" style={styles.menu}>
      <FlatList
        data={years}
        numColumns={COLUMNS}
        keyExtractor={String}
        getItemLayout={(_, index) => ({ length: ROW_HEIGHT, offset: ROW_HEIGHT * index, index })}
        initialScrollIndex={Math.max(0, row - 2)}
        columnWrapperStyle={styles.row}
        renderItem={({ item }) => (
          <PressableSurface
            role="radio"
            aria-checked={item === year}
            layerColor="primary"
            onPress={() => onYearPress(item)}
            style={[styles.year, item === year && styles.marked]}
          >
            <Text type="body-large" color={item === year ? 'onPrimary' : 'onSurface'}>
              {item}
            </Text>
          </PressableSurface>
        )}
      />
    </View>
  );
}

const styles = StyleSheet.create((theme) => ({
  menu: { position: 'absolute', inset: 0 },
  row: { height: ROW_HEIGHT, alignItems: 'center' },
  year: {
    width: `${100 / COLUMNS}%`,
    height: 48,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: theme.shape.corner.full,
  },
  marked: { backgroundColor: theme.colors.primary },
}));
