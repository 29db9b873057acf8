import { use } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet } from 'react-native-unistyles';
import { EmptyNote } from '@/shared/page/empty-note';
import { LoadingPart } from '@/shared/page/loading-spinner';
import { Page } from '@/shared/page/page';
import { MaintenanceRequestNotification } from './maintenance-request-notification';
import { OpenedRequest } from './opened-request';

export function MessagesScreen() {
  const { t } = useTranslation('maintenance');
  const request = use(OpenedRequest);
  if (!request) return <LoadingPart />;
  return (
    <Page.List
      header={{ title: t('maintenanceRequestMessagesTab'), hideTitle: true }}
      refreshEnabled
      data={request.notifications ?? []}
      keyExtractor={({ id }) => id}
      renderItem={({ item }) => <MaintenanceRequestNotification notification={item} />}
      contentContainerStyle={styles.list}
      ListEmptyComponent={<EmptyNote text={t('noMessages')} />}
    />
  );
}

const styles = StyleSheet.create((theme) => ({
  list: { paddingTop: theme.spacing.md },
}));
