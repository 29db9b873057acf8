import { Stack } from 'expo-router';
import type { ReactNode } from 'react';
import { ScrollView, View } from 'react-native';
import { StyleSheet } from 'react-native-unistyles';
import { Text } from 'design-system';

export function Examples({ title, children }: { title: string; children: ReactNode }) {
  return (
    <>
      <Stack.Screen options={{ title }} />
      <ScrollView role="main" contentContainerStyle={styles.page}>
        {children}
      </ScrollView>
    </>
  );
}

/** A component in some of its states, under a heading. */
export function Example({ title, children }: { title: string; children: ReactNode }) {
  return (
    <View style={styles.example}>
      <Text type="title-medium" role="heading" aria-level={2}>
        {title}
      </Text>
      {children}
    </View>
  );
}

export function TabPage({ title }: { title: string }) {
  return (
    <View style={styles.page}>
      <Example title={title}>
        <Text>The page of this tab.</Text>
      </Example>
    </View>
  );
}

export function Row({ children }: { children: ReactNode }) {
  return <View style={styles.row}>{children}</View>;
}

const styles = StyleSheet.create((theme) => ({
  page: { gap: theme.spacing.xl, padding: theme.spacing.md },
  example: { gap: theme.spacing.sm },
  row: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    gap: theme.spacing.sm,
  },
}));
