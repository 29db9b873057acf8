import { useTranslation } from 'react-i18next';
import { View } from 'react-native';
import { StyleSheet } from 'react-native-unistyles';
import { Button, Text } from 'design-system';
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
      <Message lines={t(`${kind}.message`).split('\n').filter(Boolean)} />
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

const DOT = '\t• ';

/** The lines of a list hang behind their dots. */
const Message = ({ lines }: { lines: string[] }) => (
  <View style={styles.message}>
    {lines.map((line) =>
      line.startsWith(DOT) ? (
        <View key={line} style={styles.item}>
          <Text type="body-large">•</Text>
          <Text type="body-large" style={styles.itemText}>
            {line.slice(DOT.length)}
          </Text>
        </View>
      ) : (
        <Text key={line} type="body-large" style={lines.length === 1 && styles.centred}>
          {line}
        </Text>
      ),
    )}
  </View>
);

const styles = StyleSheet.create((theme) => ({
  logo: { alignItems: 'center' },
  message: { alignSelf: 'center', gap: theme.spacing.xs, marginBottom: theme.spacing.md },
  item: { flexDirection: 'row', gap: theme.spacing.xs, paddingLeft: theme.spacing.md },
  itemText: { flexShrink: 1 },
  centred: { textAlign: 'center' },
}));
