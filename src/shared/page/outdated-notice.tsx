import { Snackbar, type SnackbarProps } from 'design-system';
import { use, useState } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import { useTranslation } from 'react-i18next';
import { useStore } from 'zustand';
import { OutdatedAnswersContext, type OutdatedAnswers } from '@/shared/api/outdated-answers';
import { useIsLasting } from '@/shared/hooks/use-is-lasting';
import { useIsOffline } from '@/shared/hooks/use-is-offline';

/** A good network has answered by then. */
const OUTDATED_AFTER_MS = 3_000;

/**
 * After an absence, says that the page may show what is no longer so, for as long as the server can't be
 * asked. Over the lower edge, unless the style says otherwise.
 */
export function OutdatedNotice(props: NoticeProps) {
  const answers = use(OutdatedAnswersContext);
  return answers && <Notice {...props} answers={answers} />;
}

type NoticeProps = { style?: StyleProp<ViewStyle> } & Pick<SnackbarProps, 'isInPage'>;

function Notice({ answers, style, isInPage }: NoticeProps & { answers: OutdatedAnswers }) {
  const { t } = useTranslation('common');
  const isOutdated = useStore(answers, (count) => count > 0);
  const isLasting = useIsLasting(isOutdated, OUTDATED_AFTER_MS);
  const isOffline = useIsOffline();
  const [isDismissed, setIsDismissed] = useState(false);
  if (isDismissed && !isOutdated) setIsDismissed(false);
  return (
    <Snackbar
      visible={isLasting && !isDismissed}
      text={[t('mayBeOutdated'), isOffline && t('checkConnection')].filter(Boolean).join(' ')}
      showCloseIcon
      onDismiss={() => setIsDismissed(true)}
      isInPage={isInPage}
      wrapperStyle={style}
    />
  );
}
