import { isWeb } from 'design-system';
import { StyleSheet } from 'react-native-unistyles';

const FLOATING_BUTTON_HEIGHT = 56;

export const styleSheet = StyleSheet.create((theme, runtime) => ({
  wrapper: { flex: 1, backgroundColor: theme.colors.surface },
  modalContainer: {
    flexGrow: 1,
    paddingHorizontal: theme.spacing.md,
    paddingTop: theme.spacing.lg,
    paddingBottom: Math.max(runtime.insets.bottom, theme.spacing.lg),
  },
  /** Content of a scroll view or list. */
  container: {
    flexGrow: 1,
    paddingHorizontal: { xxs: theme.spacing.md, _sm_nav: theme.spacing.lg },
    paddingVertical: { xxs: theme.spacing.xxs, _sm_nav: theme.spacing.md },
  },
  clearOfFloatingButton: { paddingBottom: FLOATING_BUTTON_HEIGHT + 2 * theme.spacing.md },
  /** Around the controls of a modal header, which a phone's header insets and a browser's doesn't. */
  modalHeader: { marginHorizontal: isWeb ? 0 : -theme.spacing.sm },
}));

export const headerAdjustmentStylesheet = StyleSheet.create((theme) => ({
  headerRightAdjustments: (isLandscapeLayout: boolean) => ({
    marginRight: isLandscapeLayout ? theme.spacing.lg - 24 : 0,
  }),
}));
