import type { Href } from 'expo-router';
import { StyleSheet } from 'react-native-unistyles';
import { Page } from '@/shared/page/page';
import { ScreenStack } from '@/shared/page/screen-stack';

type ProofPageProps = {
  title: string;
  /** Where the close icon leads. */
  exit: Href;
  testID: string;
};

/** The page around one way to prove a policy: its screens change below one header. */
export const ProofPage = ({ title, exit, testID }: ProofPageProps) => (
  <Page
    isModal
    disableRouterModals={false}
    hideFeedbackFab
    header={{ title, dismissType: 'icon', forceDismissRoute: exit }}
    containerStyle={styles.page}
    testID={testID}
  >
    <ScreenStack screenOptions={{ headerShown: false }} />
  </Page>
);

const styles = StyleSheet.create((theme) => ({
  page: {
    backgroundColor: theme.colors.containerLowest,
    paddingHorizontal: 0,
    paddingTop: 0,
    paddingBottom: 0,
  },
}));
