import { Dialog } from 'design-system';
import { useTranslation } from 'react-i18next';
import { useSignOutQuestion } from './ask-to-sign-out';

/** The question of a link that wants to sign out. */
export function SignOutDialog() {
  const { t } = useTranslation('common');
  const { isOpen, answer } = useSignOutQuestion();
  if (!answer) return null;
  return (
    <Dialog
      visible={isOpen}
      onDismiss={() => answer(false)}
      headerTitle={t('auth.logOutByLink.title')}
      description={t('auth.logOutByLink.message')}
      actions={[
        {
          label: t('auth.logOutByLink.confirm'),
          type: 'text-destructive',
          trackingId: 'confirm-logout-by-link',
          onPress: () => answer(true),
        },
        { label: t('cancel'), trackingId: 'cancel-logout-by-link' },
      ]}
    />
  );
}
