import { Button, Card, UntrackedListItemV2 } from 'design-system';
import { useRouter } from 'expo-router';
import { useTranslation } from 'react-i18next';
import { StyleSheet } from 'react-native-unistyles';
import type { MaintenanceRequest } from '../use-maintenance-request';

type Details = Pick<MaintenanceRequest, 'id' | 'title' | 'referenceNumber' | 'description'>;

/** What the resident has reported. */
export function MaintenanceRequestOverviewSummary({ details }: { details: Details }) {
  const { t } = useTranslation('maintenance');
  const router = useRouter();
  const { id, title, referenceNumber, description } = details;
  return (
    <Card title={t('summaryTitle')} padding="none" contentBodyStyle={styles.card}>
      <UntrackedListItemV2
        title={title ?? t('newMaintenanceRequest')}
        titleNumberOfLines={2}
        trailingSupportText={`${t('summaryRequestNumberPrefix')} #${referenceNumber}`}
        body={description}
        bodyNumberOfLines={3}
      />
      <Button
        type="outlined"
        text={t('summaryButtonText')}
        trackingId="view-maintenance-request-summary"
        style={styles.button}
        onPress={() =>
          router.navigate({ pathname: '/maintenance/[id]/overview/details', params: { id } })
        }
      />
    </Card>
  );
}

const styles = StyleSheet.create((theme) => ({
  card: { paddingVertical: theme.spacing.xs },
  button: { marginHorizontal: theme.spacing.md, marginVertical: theme.spacing.xs },
}));
