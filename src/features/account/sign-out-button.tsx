import { Card, ListItemV2 } from 'design-system';
import { useTranslation } from 'react-i18next';
import { signOut } from '@/features/sign-in/ask-to-sign-out';

export function SignOutButton() {
  const { t } = useTranslation('account');
  return (
    <Card padding="none">
      <ListItemV2
        title={t('main.logout')}
        titleColor="errorText"
        layoutVariant="inline"
        leadingElement="arrow-right"
        role="button"
        trackingId="sign-out-button"
        onPress={signOut}
      />
    </Card>
  );
}
