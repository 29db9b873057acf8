import type { Href } from 'expo-router';
import { ScreenStack } from '@/shared/page/screen-stack';
import { EdgeToEdgePage } from '../coverage/controls/edge-to-edge-page';

type ProofPageProps = {
  title: string;
  /** Where the close icon leads. */
  exit: Href;
  testID: string;
};

/** The page around one way to prove a policy: its screens change below one header. */
export const ProofPage = ({ title, exit, testID }: ProofPageProps) => (
  <EdgeToEdgePage
    disableRouterModals={false}
    header={{ title, dismissType: 'icon', forceDismissRoute: exit }}
    testID={testID}
  >
    <ScreenStack screenOptions={{ headerShown: false }} />
  </EdgeToEdgePage>
);
