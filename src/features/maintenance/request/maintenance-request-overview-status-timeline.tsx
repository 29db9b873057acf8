import { Card, Icon, UntrackedListItemV2 } from 'design-system';
import { useTranslation } from 'react-i18next';
import { View } from 'react-native';
import { StyleSheet } from 'react-native-unistyles';
import { dateTimeFormatter } from '@/shared/localization/date-formatters';
import { useFormatter } from '@/shared/localization/use-formatter';
import type { Activity } from '../use-maintenance-request';

/** What has happened so far, the latest first. */
export function MaintenanceRequestOverviewStatusTimeline({
  activities,
}: {
  activities: readonly Activity[];
}) {
  const { t } = useTranslation('maintenance');
  const formatDateTime = useFormatter(dateTimeFormatter);
  return (
    <Card title={t('statusTimelineTitle')} padding="none" contentBodyStyle={styles.card}>
      <View style={styles.rail}>
        <Icon name="map-marker" size={24} color="success" testID="activity-end" />
        {activities.length > 1 && (
          <>
            <View testID="activity-line" style={styles.line} />
            <Icon name="circle-medium" size={36} color="success" testID="activity-start" />
          </>
        )}
      </View>
      <View style={styles.activities}>
        {activities.map(({ id, title, details, occurredAt }, place) => (
          <UntrackedListItemV2
            key={id}
            // They bear the names of the statuses.
            title={t(`statusBadges.${title as 'Received'}`, title)}
            trailingSupportText={formatDateTime(occurredAt)}
            body={details ?? ''}
            bodyNumberOfLines={3}
            style={place > 0 && styles.former}
          />
        ))}
      </View>
    </Card>
  );
}

const styles = StyleSheet.create((theme) => ({
  card: { flexDirection: 'row' },
  rail: {
    alignItems: 'center',
    width: 36,
    marginLeft: theme.spacing.xs,
    paddingTop: theme.spacing.xs,
  },
  // Phones draw dashes only around a whole box.
  line: {
    flex: 1,
    width: 0,
    borderWidth: 1,
    borderStyle: 'dashed',
    borderColor: theme.colors.success,
  },
  activities: { flex: 1, marginLeft: -theme.spacing.xs },
  // As pale as text may be.
  former: { opacity: 0.8 },
}));
