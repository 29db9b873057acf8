import { Progress, SkeletonText } from 'design-system';
import { useTranslation } from 'react-i18next';
import { View, type ViewProps } from 'react-native';
import { StyleSheet } from 'react-native-unistyles';

type LoadingSpinnerProps = ViewProps & {
  /** Covers the whole screen with the backdrop colour; `style` is not used. */
  fullScreenScrimLoading?: boolean;
};

/** Says that something is loading, in the middle of its place. Words about it stand below. */
export const LoadingSpinner = ({
  fullScreenScrimLoading = false,
  style,
  children,
  'aria-label': label,
  ...viewProps
}: LoadingSpinnerProps) => {
  const { t } = useTranslation('common');
  return (
    <View {...viewProps} style={fullScreenScrimLoading ? styles.scrim : [styles.container, style]}>
      <Progress type="circular" indeterminate aria-label={label ?? t('loading')} />
      {children}
    </View>
  );
};

/** In place of a list or a form, as lines that look like what comes. They are read out once, not each. */
export function LoadingPart() {
  const { t } = useTranslation('common');
  return (
    <View accessible role="progressbar" aria-label={t('loading')}>
      <View aria-hidden style={styles.part}>
        <SkeletonText type="title" size="large" style={styles.firstLine} />
        <SkeletonText lines={3} />
      </View>
    </View>
  );
}

const styles = StyleSheet.create((theme) => ({
  part: { gap: theme.spacing.sm, padding: theme.spacing.md },
  firstLine: { width: '60%' },
  container: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: theme.colors.containerLowest,
  },
  scrim: {
    position: 'absolute',
    inset: 0,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: theme.colors.backdrop,
  },
}));
