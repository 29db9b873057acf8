import { NotificationBadge, Tabs, TopTab } from 'design-system';

export default function TopTabs() {
  return (
    <TopTab initialRouteName="messages" tabBar={(props) => <Tabs {...props} />}>
      <TopTab.Screen name="overview" options={{ title: 'Overview' }} />
      <TopTab.Screen
        name="messages"
        options={{
          title: 'Messages',
          tabBarBadge: () => <NotificationBadge label={2} />,
          tabBarAccessibilityLabel: '[Messages] 2 new notifications',
        }}
      />
    </TopTab>
  );
}
