import { Card, ListItemV2 } from 'design-system';
import { Link } from 'expo-router';
import { useTranslation } from 'react-i18next';
import { StyleSheet } from 'react-native-unistyles';
import { useIsConciergeEnabled } from './conversation/use-is-concierge-enabled';

/** The way from the contact tab to the inbox. */
export function MessagesEntryPoint() {
  const { t } = useTranslation('messages');
  const isConciergeEnabled = useIsConciergeEnabled();
  return (
    <Card padding="none">
      <Link href="/contact/messages" asChild>
        <ListItemV2
          title={t('messagesTitle')}
          body={t(isConciergeEnabled ? 'messagesBody' : 'writeToManager')}
          role="link"
          isBodyInteractive
          trailingElement="chevron-right"
          trackingId="messages-list-item"
          style={styles.row}
        />
      </Link>
    </Card>
  );
}

const styles = StyleSheet.create((theme) => ({
  row: { paddingVertical: theme.spacing.md },
}));
