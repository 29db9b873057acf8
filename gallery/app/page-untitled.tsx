import { Button, Text } from 'design-system';
import { Page } from '@/shared/page/page';
import { WithSession } from '../with-session';

/** No title anywhere, as on a welcome page, and its buttons at the bottom. */
export default function UntitledPage() {
  return (
    <WithSession>
      <Page
        header={{ title: 'Welcome', showHeader: false, hideTitle: true }}
        hideFeedbackFab
        listStyles={{ contentContainerStyle: { justifyContent: 'space-between' } }}
      >
        <Text type="headline-large">Welcome home, Maya</Text>
        <Button type="filled" text="Get started" onPress={() => {}} />
      </Page>
    </WithSession>
  );
}
