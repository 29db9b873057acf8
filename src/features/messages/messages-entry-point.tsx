import { Card, ListItemV2 } from 'design-system';
import { Link } from 'expo-router';
import { useTranslation } from 'react-i18next';
import { StyleSheet } from 'react-native-unistyles';

/** The way from the contact tab to the inbox. */
export function MessagesEntryPoint() {
  const { t } = useTranslation('messages');
  return (
    <Card padding="none">
      <Link href="/contact/messages" asChild>
        <ListItemV2
          title={t('messagesTitle')}
          body={t('messagesBody')}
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
  row: {
    paddingLeft: theme.spacing.xl,
    paddingRight: theme.spacing.md,
    paddingVertical: theme.spacing.md,
  },
}));
