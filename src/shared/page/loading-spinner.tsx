import { Progress } from 'design-system';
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

/** In place of a list or a form, near its top. */
export function LoadingPart(names: Pick<ViewProps, 'aria-label' | 'testID'>) {
  const { t } = useTranslation('common');
  const label = t('loading');
  return (
    <Progress type="circular" indeterminate aria-label={label} {...names} style={styles.part} />
  );
}

const styles = StyleSheet.create((theme) => ({
  part: { alignSelf: 'center', margin: theme.spacing.lg },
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
