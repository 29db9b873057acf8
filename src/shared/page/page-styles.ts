import { isWeb } from 'design-system';
import { StyleSheet } from 'react-native-unistyles';

const FLOATING_BUTTON_HEIGHT = 56;

export const styleSheet = StyleSheet.create((theme, runtime) => ({
  wrapper: { flex: 1, backgroundColor: theme.colors.surface },
  atTop: { top: 0, bottom: 'auto' },
  modalContainer: {
    flexGrow: 1,
    paddingHorizontal: theme.spacing.md,
    paddingTop: theme.spacing.lg,
    paddingBottom: Math.max(runtime.insets.bottom, theme.spacing.lg),
  },
  // Reaches to the page's edges: it would cut off rings of focus and the label of a first field.
  modalScrollView: {
    marginHorizontal: -theme.spacing.md,
    marginTop: -theme.spacing.lg,
    marginBottom: -Math.max(runtime.insets.bottom, theme.spacing.lg),
  },
  modalScrollContent: {
    paddingHorizontal: theme.spacing.md,
    paddingTop: theme.spacing.lg,
    paddingBottom: Math.max(runtime.insets.bottom, theme.spacing.lg),
  },
  /** Content of a page's scroll view or list. */
  container: (isLandscapeLayout: boolean, bottomInset: number) => {
    const { xxs, md, lg } = theme.spacing;
    const paddingVertical = isLandscapeLayout ? md : xxs;
    return {
      flexGrow: 1,
      paddingHorizontal: isLandscapeLayout ? lg : md,
      paddingTop: paddingVertical,
      paddingBottom: paddingVertical + bottomInset,
    };
  },
  /** The last row can be scrolled clear of the button. */
  clearOfButton: (bottomInset: number) => ({
    paddingBottom: FLOATING_BUTTON_HEIGHT + 2 * theme.spacing.md + bottomInset,
  }),
  /** Around the controls of a modal header, which a phone's header insets and a browser's doesn't. */
  modalHeader: { marginHorizontal: isWeb ? 0 : -theme.spacing.sm },
}));

/** For a page's `containerStyle`. */
export const pageStyles = StyleSheet.create((theme) => ({
  /** What lies in the page reaches from one edge to the other. */
  edgeToEdge: {
    backgroundColor: theme.colors.containerLowest,
    paddingHorizontal: 0,
    paddingTop: 0,
    paddingBottom: 0,
  },
  /** For a scroll view in such a page: there is no room at the edges that it could reach into. */
  edgeToEdgeScrollView: {
    marginHorizontal: 0,
    marginTop: 0,
    marginBottom: 0,
    backgroundColor: theme.colors.containerLowest,
  },
  /** As light as its cards, which have an outline there. */
  light: { backgroundColor: theme.colors.containerLowest },
  belowTitle: { marginTop: theme.spacing.md },
  /** Rows bring room at their edges: so their texts stand below the page's own. */
  rows: { marginHorizontal: -theme.spacing.md },
}));

export const headerAdjustmentStylesheet = StyleSheet.create((theme) => ({
  /** A phone's header brings room at its edge; in a browser's, only icons bring their own. */
  headerRightAdjustments: (isLandscapeLayout: boolean) => ({
    marginRight: isWeb && isLandscapeLayout ? theme.spacing.md : 0,
  }),
}));
