import { Snackbar } from 'design-system';
import { use, useState } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet } from 'react-native-unistyles';
import { useStore } from 'zustand';
import { ScreenAnswersContext, type ScreenAnswers } from '@/shared/api/screen-answers';
import { useIsLasting } from '@/shared/hooks/use-is-lasting';

/** A good network has answered by then. */
const PATIENCE_MS = 3_000;

/**
 * After an absence, says that the page may show what is no longer so, for as long as the server can't be
 * asked. At the top where the lower edge has the page's own buttons.
 */
export function OutdatedNotice({ isAtTop }: { isAtTop: boolean }) {
  const answers = use(ScreenAnswersContext);
  return answers && <Notice answers={answers} isAtTop={isAtTop} />;
}

function Notice({ answers, isAtTop }: { answers: ScreenAnswers; isAtTop: boolean }) {
  const { t } = useTranslation('common');
  const isOutdated = useStore(answers.outdated, ({ length }) => length > 0);
  const isLasting = useIsLasting(isOutdated, PATIENCE_MS);
  const [isDismissed, setIsDismissed] = useState(false);
  if (isDismissed && !isOutdated) setIsDismissed(false);
  return (
    <Snackbar
      visible={isLasting && !isDismissed}
      text={t('mayBeOutdated')}
      showCloseIcon
      onDismiss={() => setIsDismissed(true)}
      wrapperStyle={isAtTop && styles.atTop}
    />
  );
}

const styles = StyleSheet.create({ atTop: { top: 0, bottom: 'auto' } });
