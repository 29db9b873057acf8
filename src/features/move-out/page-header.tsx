import { Heading, Text } from 'design-system';
import { View } from 'react-native';
import { StyleSheet } from 'react-native-unistyles';

/** What a step is about. */
export const PageHeader = ({ title, description }: { title: string; description?: string }) => (
  <View style={styles.header}>
    <Heading>{title}</Heading>
    {description && <Text type="body-large">{description}</Text>}
  </View>
);

const styles = StyleSheet.create((theme) => ({ header: { gap: theme.spacing.xs } }));
