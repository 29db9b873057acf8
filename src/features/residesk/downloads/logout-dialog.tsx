import { useEffect } from 'react';
import { useTranslation } from 'react-i18next';
import { Dialog } from 'design-system';
import { signOut } from '@/features/sign-in/ask-to-sign-out';
import { rootStore, useStores } from '../store/root-store';

const close = () => rootStore.setState({ isLogoutAsked: false });

/**
 * Asks before a sign-out that would end downloads. It goes with its screen, unlike the phone's own alerts:
 * whoever is signed out meanwhile has nothing left to answer.
 */
export function LogoutDialog() {
  const { t } = useTranslation('residesk', { keyPrefix: 'logOut.alertText' });
  const isOpen = useStores(({ isLogoutAsked }) => isLogoutAsked);
  useEffect(() => close, []);
  return (
    <Dialog
      visible={isOpen}
      onDismiss={close}
      headerTitle={t('title')}
      description={t('body')}
      actions={[
        {
          label: t('buttons.logOut'),
          type: 'text-destructive',
          trackingId: 'confirm-portal-logout',
          onPress: signOut,
        },
        { label: t('buttons.cancel'), trackingId: 'cancel-portal-logout' },
      ]}
    />
  );
}
