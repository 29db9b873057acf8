import { Tabs, TopTab } from 'design-system';
import { Page } from '@/shared/page/page';
import { WithSession } from '../../with-session';

/** A page whose body is tabs: only its header comes from the page frame. */
export default function RequestsLayout() {
  return (
    <WithSession>
      <Page.Header title="Requests" showHeader withTabs />
      <TopTab tabBar={(props) => <Tabs {...props} />}>
        <TopTab.Screen name="current" options={{ title: 'Current' }} />
        <TopTab.Screen name="past" options={{ title: 'Past' }} />
      </TopTab>
    </WithSession>
  );
}
