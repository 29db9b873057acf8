import { ExtendedFAB, useBottomInset, useIsSnackbarFloating } from 'design-system';
import { useContext } from 'react';
import { useTranslation } from 'react-i18next';
import { View, type StyleProp, type ViewStyle } from 'react-native';
import { StyleSheet } from 'react-native-unistyles';
import { useOpenUrl } from '@/shared/navigation/use-open-url';
import { FabContext } from './fab-provider';

type Corner = 'top-left' | 'top-right' | 'bottom-left' | 'bottom-right';

export type FabPosition = Corner | Exclude<StyleProp<ViewStyle>, ''>;

/** Floats over a page and opens the app-feedback page. It makes way for a message at the lower edge. */
export const FeedbackFAB = ({ position = 'bottom-right' }: { position?: FabPosition }) => {
  const { t } = useTranslation('common');
  const { openUrl } = useOpenUrl();
  const isLabelHidden = useContext(FabContext);
  const bottomInset = useBottomInset();
  if (useIsSnackbarFloating()) return null;

  return (
    <View
      testID="feedback-button"
      style={[styles.fab(bottomInset), typeof position === 'string' ? corners[position] : position]}
    >
      <ExtendedFAB
        label={isLabelHidden ? undefined : t('feedbackLabel')}
        aria-label={t('feedback')}
        icon="comment-question-outline"
        type="tertiary"
        trackingId="feedback-fab"
        onPress={() => openUrl('/feedback')}
      />
    </View>
  );
};

const styles = StyleSheet.create((theme) => ({
  fab: (bottomInset: number) => ({
    position: 'absolute',
    margin: theme.spacing.md,
    marginBottom: theme.spacing.md + bottomInset,
    zIndex: 2,
  }),
}));

const corners: Record<Corner, ViewStyle> = {
  'top-left': { top: 0, left: 0 },
  'top-right': { top: 0, right: 0 },
  'bottom-left': { bottom: 0, left: 0 },
  'bottom-right': { bottom: 0, right: 0 },
};
