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
export function LoadingPart({ style, 'aria-label': label, ...viewProps }: ViewProps) {
  const { t } = useTranslation('common');
  return (
    <Progress
      type="circular"
      indeterminate
      aria-label={label ?? t('loading')}
      {...viewProps}
      style={[styles.part, style]}
    />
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
