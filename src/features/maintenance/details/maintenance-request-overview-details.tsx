import { Divider, UntrackedListItemV2 } from 'design-system';
import { useTranslation } from 'react-i18next';
import { StyleSheet } from 'react-native-unistyles';
import { dateFormatter, timeFormatter } from '@/shared/localization/date-formatters';
import { useFormatter } from '@/shared/localization/use-formatter';
import { Page } from '@/shared/page/page';
import type { MaintenanceRequest } from '../use-maintenance-request';
import { MaintenanceRequestPhotos } from './maintenance-request-photos';

type MaintenanceRequestOverviewDetailsProps = {
  details: Pick<
    MaintenanceRequest,
    'id' | 'title' | 'referenceNumber' | 'description' | 'createdAt'
  >;
  triageDetails: MaintenanceRequest['triageDetails'];
};

export function MaintenanceRequestOverviewDetails({
  details: { id, title, referenceNumber, description, createdAt },
  triageDetails,
}: MaintenanceRequestOverviewDetailsProps) {
  const { t } = useTranslation('maintenance');
  const formatDate = useFormatter(dateFormatter);
  const formatTime = useFormatter(timeFormatter);
  const submittedAt = { date: formatDate(createdAt), time: formatTime(createdAt) };
  const rows = [
    {
      label: t('maintenanceRequestDetails.submittedAtLabel'),
      value: t('maintenanceRequestDetails.submittedAt', submittedAt),
    },
    { label: t('maintenanceRequestDetails.requestLabel'), value: referenceNumber },
    {
      label: t('maintenanceRequestDetails.issueTypeLabel'),
      value: title ?? t('newMaintenanceRequest'),
    },
  ];
  return (
    <Page.ContextScrollView>
      {[...rows.map((row) => ({ ...row, id: row.label })), ...triageDetails].map((row) => (
        <UntrackedListItemV2
          key={row.id}
          title={row.label}
          body={row.value}
          layoutVariant="inline"
          maxFontSizeMultiplier={1.5}
          style={styles.row}
        />
      ))}
      <Divider style={styles.divider} />
      <UntrackedListItemV2
        title={t('maintenanceRequestDetails.descriptionLabel')}
        body={description}
        style={styles.row}
      />
      <MaintenanceRequestPhotos maintenanceRequestId={id} />
    </Page.ContextScrollView>
  );
}

const styles = StyleSheet.create((theme) => ({
  row: { paddingHorizontal: theme.spacing.none },
  divider: { marginVertical: theme.spacing.xs },
}));
