import { useTranslation } from 'react-i18next';
import { View } from 'react-native';
import { StyleSheet } from 'react-native-unistyles';
import { Button, Text } from 'design-system';
import { FullScreenSplashPage } from '@/shared/page/full-screen-splash-page';
import { ResideskAppIcon } from '@/shared/page/residesk-app-icon';
import { reloadAtHome } from '@/shared/platform/reload';
import { logout } from '@/shared/session/logout';
import { ErrorScreenKind } from './portal-steps';

/** Stands in place of the portal, with the ways on. */
export function GenericError({ kind }: { kind: ErrorScreenKind }) {
  const { t } = useTranslation('residesk', { keyPrefix: 'genericErrors.fullscreenErrors' });
  const isList = kind === ErrorScreenKind.NO_INTERNET;
  return (
    <FullScreenSplashPage
      image={
        <View style={styles.logo}>
          <ResideskAppIcon width={72} height={72} />
        </View>
      }
      title={t(`${kind}.title`)}
      hideSubtitle
    >
      <Text type="body-large" style={[styles.message, !isList && styles.centred]}>
        {t(`${kind}.message`)}
      </Text>
      <Button trackingId="generic-error-home" onPress={reloadAtHome} text={t('buttons.home')} />
      <Button
        type="outlined"
        trackingId="generic-error-logout"
        onPress={() => logout()}
        text={t('buttons.logout')}
      />
    </FullScreenSplashPage>
  );
}

const styles = StyleSheet.create((theme) => ({
  logo: { alignItems: 'center' },
  message: { alignSelf: 'center', marginBottom: theme.spacing.md },
  centred: { textAlign: 'center' },
}));
