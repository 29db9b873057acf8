import { Card, ListItemGroup, ListItemV2, SkeletonText } from 'design-system';
import { useTranslation } from 'react-i18next';
import { StyleSheet } from 'react-native-unistyles';
import { dateFormatter, dateRangeFormatter } from '@/shared/localization/date-formatters';
import { useFormatter } from '@/shared/localization/use-formatter';
import { useOpenUrl } from '@/shared/navigation/use-open-url';
import { EmptyNote } from '@/shared/page/empty-note';
import { Page } from '@/shared/page/page';
import { pageStyles } from '@/shared/page/page-styles';
import { useLeases, type ListedLease } from './use-leases';

export function DocumentsRoute() {
  const { t } = useTranslation('documents');
  return (
    <Page header={{ title: t('documentsTitle') }} testID="documents-screen">
      <DocumentsScreen />
    </Page>
  );
}

/** The leases that can be read. */
function DocumentsScreen() {
  const { t } = useTranslation('documents');
  const { leases, isLoading } = useLeases();
  const readable = leases.filter(({ document }) => document?.downloadUrl);
  if (!isLoading && readable.length === 0) {
    return <EmptyNote text={t('noDocuments')} />;
  }
  return (
    <Card padding="none" style={pageStyles.belowTitle}>
      {isLoading && <SkeletonText lines={2} style={styles.skeleton} />}
      <ListItemGroup>
        {readable.map((lease) => (
          <LeaseDocumentListItem key={lease.id} item={lease} />
        ))}
      </ListItemGroup>
    </Card>
  );
}

function LeaseDocumentListItem({ item }: { item: ListedLease }) {
  const { t } = useTranslation('documents');
  const { openUrl } = useOpenUrl();
  const formatDate = useFormatter(dateFormatter);
  const formatRange = useFormatter(dateRangeFormatter);
  const { document, startDate, endDate } = item;
  const address = document?.downloadUrl;
  if (!address) return null;
  return (
    <ListItemV2
      role="link"
      title={document.name}
      titleColor="primaryText"
      body={
        endDate
          ? formatRange(startDate, endDate)
          : t('from', { date: formatDate(startDate, false) })
      }
      bodyNumberOfLines={4}
      layoutVariant="stacked-single-line"
      trailingElement="chevron-right"
      trackingId="lease-document-list-item"
      onPress={() => openUrl(address)}
    />
  );
}

const styles = StyleSheet.create((theme) => ({
  skeleton: { padding: theme.spacing.md },
}));
