import { useIsFocused } from 'expo-router';
import { useCallback, useState } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet } from 'react-native-unistyles';
import { Snackbar } from 'design-system';
import { graphqlClientStore } from '@/shared/api/graphql-client-store';
import { useFocusEffect } from '@/shared/navigation/use-focus-effect';
import { useOpenUrl } from '@/shared/navigation/use-open-url';
import { loginRedirectUrl } from '@/shared/session/login-redirect-url';
import { useUserInfo } from '@/shared/session/session-hooks';

/** Reminds a resident who changed the e-mail address to verify it, each time a page comes into view. */
export function UnconfirmedEmailSnackbar() {
  const { t } = useTranslation(['common', 'account']);
  const { openUrl } = useOpenUrl();
  const isFocused = useIsFocused();
  const unconfirmedEmail = useUserInfo()?.unconfirmedEmail;
  const [message, setMessage] = useState<'verify' | 'link-failed' | null>(null);

  useFocusEffect(
    useCallback(() => setMessage(unconfirmedEmail ? 'verify' : null), [unconfirmedEmail]),
  );
  const openAccountPage = async () => {
    try {
      const { client } = graphqlClientStore.getState();
      if (client) openUrl(await loginRedirectUrl(client), { prependWithBase: false });
    } catch {
      setMessage('link-failed');
    }
  };

  // Pages below this one in the stack have the same to say.
  if (!message || !isFocused) return null;
  return (
    <Snackbar
      visible
      showCloseIcon
      wrapperStyle={styles.aboveBody}
      onDismiss={() => setMessage(null)}
      {...(message === 'verify'
        ? {
            text: t('unconfirmedEmail'),
            action: {
              text: t('view'),
              trackingId: 'snackbar-unconfirmed-email',
              onPress: () => void openAccountPage(),
            },
          }
        : { text: t('account:missingKeycloakAccountPage') })}
    />
  );
}

const styles = StyleSheet.create((theme) => ({
  // It comes with every page: over the body it would cover a button or the composer each time.
  aboveBody: { position: 'relative', bottom: 0, backgroundColor: theme.colors.surface },
}));
