import { useTranslation } from 'react-i18next';
import { View } from 'react-native';
import { StyleSheet } from 'react-native-unistyles';
import { Button, Text } from 'design-system';
import { BulletList } from '@/shared/page/bullet-list';
import { FullScreenSplashPage } from '@/shared/page/full-screen-splash-page';
import { ResideskAppIcon } from '@/shared/page/residesk-app-icon';
import type { ErrorScreenKind } from './portal-steps';

type GenericErrorProps = {
  kind: ErrorScreenKind;
  /** To the page that the resident had before, if it is still there. */
  onGoBack?: () => void;
  onHome: () => void;
  onLogOut: () => void;
};

/** Stands in place of the portal, with the ways on. */
export function GenericError({ kind, onGoBack, onHome, onLogOut }: GenericErrorProps) {
  const { t } = useTranslation('residesk', { keyPrefix: 'genericErrors.fullscreenErrors' });
  const { t: tCommon } = useTranslation('common', { keyPrefix: 'notFoundScreen' });
  const [words, ...points] = t(`${kind}.message`).split(/\n+\t• /);
  return (
    <FullScreenSplashPage
      image={
        <View style={styles.logo}>
          <ResideskAppIcon width={72} />
        </View>
      }
      title={t(`${kind}.title`)}
      hideSubtitle
    >
      <View style={styles.message}>
        <Text type="body-large" style={points.length === 0 && styles.centred}>
          {words}
        </Text>
        {points.length > 0 && <BulletList type="body-large" items={points} />}
      </View>
      {onGoBack && (
        <Button trackingId="generic-error-go-back" onPress={onGoBack} text={tCommon('goBack')} />
      )}
      <Button
        type={onGoBack ? 'outlined' : 'filled'}
        trackingId="generic-error-home"
        onPress={onHome}
        text={t('buttons.home')}
      />
      <Button
        type="outlined"
        trackingId="generic-error-logout"
        onPress={onLogOut}
        text={t('buttons.logout')}
      />
    </FullScreenSplashPage>
  );
}

const styles = StyleSheet.create((theme) => ({
  logo: { alignItems: 'center' },
  message: { alignSelf: 'center', gap: theme.spacing.xs, marginBottom: theme.spacing.md },
  centred: { textAlign: 'center' },
}));
