import { Card, ListItemGroup, ListItemV2, Progress, type SlotProps } from 'design-system';
import { Link } from 'expo-router';
import { useTranslation } from 'react-i18next';
import { View } from 'react-native';
import { useOpenAccountPage } from '@/shared/navigation/use-open-account-page';
import { useFeatures } from '@/shared/residency/use-features';
import { useUserInfo } from '@/shared/session/session-hooks';
import { LoadingListItem } from './property-details/detail-rows';

type SettingsCardProps = {
  /** A press on "Email and security" has opened its page, or couldn't. */
  onLinkAsked: (hasFailed: boolean) => void;
};

/** How the resident signs in, and of what they are notified. */
export function SettingsCard({ onLinkAsked }: SettingsCardProps) {
  const { t } = useTranslation('account');
  const user = useUserInfo();
  const { data: flags, fetching } = useFeatures([
    'email_and_security_settings',
    'notification_preferences_page',
  ]);
  const rows = [
    // While the rows load, these keep their place, so that nothing below moves.
    fetching && <LoadingListItem key="loading" />,
    fetching && <LoadingListItem key="loading-more" />,
    flags?.email_and_security_settings && (
      <EmailAndSecurity key="security" onLinkAsked={onLinkAsked} />
    ),
    flags?.email_and_security_settings === false && user && (
      <ListItemV2
        key="email"
        title={t('label.email')}
        body={user.email ?? ''}
        layoutVariant="stacked-single-line"
        leadingElement="email-outline"
        trackingId="email"
        testID="emailOnly"
      />
    ),
    flags?.notification_preferences_page && (
      <Link key="notifications" href="/account/notification-preferences" asChild>
        <ListItemV2
          title={t('notifications.pageTitle')}
          layoutVariant="inline"
          leadingElement="bell-outline"
          trailingElement="chevron-right"
          trackingId="notification-preferences"
          testID="notificationPreferences"
        />
      </Link>
    ),
  ].filter(Boolean);
  if (rows.length === 0) return null;
  return (
    <Card padding="none" testID="settings">
      <ListItemGroup>{rows}</ListItemGroup>
    </Card>
  );
}

function EmailAndSecurity({ onLinkAsked }: SettingsCardProps) {
  const { t } = useTranslation(['account', 'common']);
  const { open, isOpening } = useOpenAccountPage({
    onFailure: () => onLinkAsked(true),
    onOpened: () => onLinkAsked(false),
    newTab: false,
  });
  const Waiting = ({ style }: SlotProps) => (
    <View style={style}>
      <Progress type="circular" indeterminate radius={12} aria-label={t('common:loading')} />
    </View>
  );
  return (
    <ListItemV2
      title={t('emailAndSecurity')}
      layoutVariant="inline"
      leadingElement="lock-check-outline"
      trailingElement={isOpening ? Waiting : 'chevron-right'}
      role="link"
      aria-busy={isOpening}
      trackingId="email-and-security"
      testID="emailAndSecurity"
      onPress={open}
    />
  );
}
