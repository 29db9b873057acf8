import { Text } from 'design-system';
import { useTranslation } from 'react-i18next';
import { View, useWindowDimensions } from 'react-native';
import { StyleSheet } from 'react-native-unistyles';
import { Page } from '@/shared/page/page';
import { PageRefreshControl } from '@/shared/page/page-refresh-control';
import { CreateMaintenanceRequestButton } from './create-maintenance-request-button';
import { FirstTimeMessageImage } from './first-time-message-image';

/** In place of the lists while the home has had no request at all. */
export const FirstTimeView = () => (
  <Page.ContextScrollView
    contentContainerStyle={styles.page}
    refreshControl={<PageRefreshControl />}
  >
    <FirstTimeMaintenanceMessage />
  </Page.ContextScrollView>
);

function FirstTimeMaintenanceMessage() {
  const { t } = useTranslation('maintenance');
  const { width } = useWindowDimensions();
  return (
    <View testID="first-time-maintenance-request-page" style={styles.message}>
      <FirstTimeMessageImage style={{ width: 'auto', maxHeight: 0.65 * width }} />
      <Text type="title-large" color="onSurface" isCentred>
        {t('firstTimeMaintenanceRequest.subtitle')}
      </Text>
      <CreateMaintenanceRequestButton />
    </View>
  );
}

const styles = StyleSheet.create((theme) => ({
  page: { flexGrow: 1, alignItems: 'center', justifyContent: 'center' },
  message: { alignItems: 'center', gap: theme.spacing.lg, padding: theme.spacing.lg },
}));
