import { Text, View } from 'react-native';
import { StyleSheet } from 'react-native-unistyles';

const styles = StyleSheet.create({ page: { flex: 1, padding: 24 } });

export default function Index() {
  return (
    <View style={styles.page}>
      <Text>Hearthlane</Text>
    </View>
  );
}
