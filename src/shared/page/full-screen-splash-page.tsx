import type { ReactNode } from 'react';
import { useTranslation } from 'react-i18next';
import { ScrollView, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { StyleSheet } from 'react-native-unistyles';
import { Heading, Text } from 'design-system';
import { GenericErrorBoundaryImage } from './generic-error-boundary-image';

type FullScreenSplashPageProps = {
  /** An absent or empty text gives way to the error page's own. */
  title?: string;
  subtitle?: string;
  hideSubtitle?: boolean;
  /** Null leaves it out. */
  image?: ReactNode;
  testID?: string;
  /** The page's buttons, one under the other. */
  children?: ReactNode;
};

/** A picture, what happened, and the ways on: the page of every full-screen state. */
export function FullScreenSplashPage({
  title,
  subtitle,
  hideSubtitle = false,
  image = <GenericErrorBoundaryImage />,
  testID,
  children,
}: FullScreenSplashPageProps) {
  const { t } = useTranslation('common', { keyPrefix: 'fullscreenErrorBoundary' });
  const { top } = useSafeAreaInsets();
  return (
    <ScrollView testID={testID} style={styles.page} contentContainerStyle={styles.content(top)}>
      {image && <View style={styles.image}>{image}</View>}
      <View style={styles.texts}>
        <Heading style={styles.text}>{title || t('header')}</Heading>
        {!hideSubtitle && (
          <Text type="body-medium" style={styles.text}>
            {subtitle || t('subheader')}
          </Text>
        )}
      </View>
      {children && <View style={styles.buttons}>{children}</View>}
    </ScrollView>
  );
}

const styles = StyleSheet.create((theme, runtime) => ({
  page: { flex: 1, backgroundColor: theme.colors.containerLowest },
  content: (topInset: number) => ({
    flexGrow: 1,
    alignItems: 'center',
    justifyContent: 'center',
    gap: theme.spacing.lg,
    paddingHorizontal: theme.spacing.lg,
    paddingTop: topInset + theme.spacing.lg,
    paddingBottom: runtime.insets.bottom + theme.spacing.lg,
  }),
  image: { width: '100%', maxWidth: 400 },
  texts: { width: '100%', maxWidth: 600, gap: theme.spacing.xs },
  text: { textAlign: 'center', color: theme.colors.onSurface },
  buttons: { width: '100%', maxWidth: 440, gap: theme.spacing.xs },
}));
