import { Tabs } from 'design-system';
import { useTranslation } from 'react-i18next';
import { View } from 'react-native';
import { StyleSheet } from 'react-native-unistyles';
import { CurrentRequestsScreen, PastRequestsScreen } from './maintenance-requests-list';

const pages = {
  'current-requests': CurrentRequestsScreen,
  'past-request': PastRequestsScreen,
};
export type RequestTab = keyof typeof pages;

const routes = Object.keys(pages).map((name) => ({ key: name, name }));

type RequestTabsProps = { current: RequestTab; onChange: (tab: RequestTab) => void };

/**
 * Tabs that the router doesn't know: whichever of their addresses is opened, the current requests are in
 * front.
 */
export function RequestTabs({ current, onChange }: RequestTabsProps) {
  const { t } = useTranslation('maintenance');
  return (
    <>
      <Tabs
        state={{ routes, index: routes.findIndex(({ name }) => name === current) }}
        descriptors={{
          'current-requests': { options: { title: t('currentRequests') } },
          'past-request': { options: { title: t('pastRequests') } },
        }}
        navigation={{
          navigate: (name) => onChange(name as RequestTab),
          emit: () => ({ defaultPrevented: false }),
        }}
      />
      {Object.entries(pages).map(([name, Screen]) => (
        <View key={name} style={name === current ? styles.page : styles.hidden}>
          <Screen />
        </View>
      ))}
    </>
  );
}

const styles = StyleSheet.create({ page: { flex: 1 }, hidden: { display: 'none' } });
