import { Card, ListItemGroup, ListItemV2, SkeletonText } from 'design-system';
import { useTranslation } from 'react-i18next';
import { dateRangeFormatter } from '@/shared/localization/date-formatters';
import { useFormatter } from '@/shared/localization/use-formatter';
import { useOpenUrl } from '@/shared/navigation/use-open-url';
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
  const { leases, isLoading } = useLeases();
  return (
    <Card padding={leases.length > 0 ? 'none' : undefined} style={pageStyles.belowTitle}>
      {isLoading && <SkeletonText lines={2} />}
      <ListItemGroup>
        {leases.map((lease) => (
          <LeaseDocumentListItem key={lease.id} item={lease} />
        ))}
      </ListItemGroup>
    </Card>
  );
}

function LeaseDocumentListItem({ item }: { item: ListedLease }) {
  const { openUrl } = useOpenUrl();
  const formatRange = useFormatter(dateRangeFormatter);
  const { document, startDate, endDate } = item;
  const address = document?.downloadUrl;
  if (!address) return null;
  return (
    <ListItemV2
      role="link"
      title={document.name}
      titleColor="primaryText"
      body={formatRange(startDate, endDate)}
      bodyNumberOfLines={4}
      layoutVariant="stacked-single-line"
      trailingElement="chevron-right"
      trackingId="lease-document-list-item"
      onPress={() => openUrl(address)}
    />
  );
}
