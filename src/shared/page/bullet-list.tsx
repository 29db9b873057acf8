import { Text, type TextProps } from 'design-system';
import { View } from 'react-native';
import { StyleSheet } from 'react-native-unistyles';

type BulletListProps = Pick<TextProps, 'type' | 'color'> & { items: readonly string[] };

export const BulletList = ({ items, ...text }: BulletListProps) => (
  <View role="list" style={styles.list}>
    {items.map((item) => (
      <View key={item} role="listitem" style={styles.item}>
        <Text {...text} aria-hidden>
          •
        </Text>
        <Text {...text} style={styles.text}>
          {item}
        </Text>
      </View>
    ))}
  </View>
);

const styles = StyleSheet.create((theme) => ({
  list: { gap: theme.spacing.xs },
  item: { flexDirection: 'row', gap: theme.spacing.xs },
  text: { flex: 1 },
}));
