import { StyleSheet } from 'react-native-unistyles';
import { Page, type PageProps } from '@/shared/page/page';

type EdgeToEdgePageProps = Omit<PageProps<never>, 'isModal' | 'hideFeedbackFab' | 'containerStyle'>;

/** A page without room at its edges: what lies in it, as a rule or a picture, may reach from one to the other. */
export const EdgeToEdgePage = (props: EdgeToEdgePageProps) => (
  <Page isModal hideFeedbackFab containerStyle={styles.page} {...props} />
);

const styles = StyleSheet.create((theme) => ({
  page: {
    backgroundColor: theme.colors.containerLowest,
    paddingHorizontal: 0,
    paddingTop: 0,
    paddingBottom: 0,
  },
}));
