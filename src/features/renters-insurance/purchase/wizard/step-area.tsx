import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native-unistyles';
import { Page } from '@/shared/page/page';

/** What scrolls between the header and the buttons. */
export const StepArea = ({ children }: { children: ReactNode }) => (
  <Page.ContextScrollView enabled style={styles.area} contentContainerStyle={styles.content}>
    {children}
  </Page.ContextScrollView>
);

// The page has no room at its edges: a step's header reaches from one to the other.
const styles = StyleSheet.create((theme) => ({
  area: {
    marginHorizontal: 0,
    marginTop: 0,
    marginBottom: 0,
    backgroundColor: theme.colors.containerLowest,
  },
  content: { flexGrow: 1, paddingHorizontal: 0, paddingTop: 0, paddingBottom: 0 },
}));
