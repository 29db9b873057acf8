import { usePreventRemove } from 'expo-router';
import { showNativeAlert } from '@/shared/platform/native-alert';

/** The texts of the question. */
type Texts = (key: 'title' | 'message' | 'discard' | 'keepEditing') => string;

/**
 * Asks before a form is left with something that the phone doesn't keep. The question stands above all pages:
 * a link may take the form away while it lies below another one.
 */
export const useDiscardGuard = (isAtRisk: boolean, t: Texts) =>
  usePreventRemove(isAtRisk, ({ repeat }) =>
    showNativeAlert(t('title'), t('message'), [
      { text: t('discard'), onPress: repeat },
      { text: t('keepEditing') },
    ]),
  );
