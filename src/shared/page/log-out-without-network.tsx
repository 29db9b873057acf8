import { useState, type ComponentProps } from 'react';
import { useTranslation } from 'react-i18next';
import { Button, Dialog } from 'design-system';
import { useIsOffline } from '@/shared/hooks/use-is-offline';
import { logout } from '@/shared/session/logout';

/**
 * Asks first: whoever logs out without a network has to wait for it to come back in, and finds nothing of what
 * they had begun.
 */
export function LogOutWithoutNetwork(
  button: Pick<ComponentProps<typeof Button>, 'type' | 'text' | 'trackingId'>,
) {
  const { t } = useTranslation('common');
  const [isAsking, setIsAsking] = useState(false);
  const isOffline = useIsOffline();
  return (
    <>
      <Button {...button} onPress={() => setIsAsking(true)} />
      <Dialog
        visible={isAsking}
        onDismiss={() => setIsAsking(false)}
        headerTitle={t('auth.logOutByLink.title')}
        description={[isOffline && t('auth.logOutWithoutNetwork'), t('auth.logOutDeletes')]
          .filter(Boolean)
          .join(' ')}
        actions={[
          {
            label: t('auth.logOutByLink.confirm'),
            type: 'text-destructive',
            trackingId: 'confirm-logout-without-network',
            onPress: () => logout(),
          },
          { label: t('cancel'), trackingId: 'cancel-logout-without-network' },
        ]}
      />
    </>
  );
}
