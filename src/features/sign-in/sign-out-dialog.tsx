import { Dialog } from 'design-system';
import { useTranslation } from 'react-i18next';
import { useSignOutQuestion } from './ask-to-sign-out';

/** Lies over all pages, also over one that can't be loaded. */
export function SignOutDialog() {
  const { answer } = useSignOutQuestion();
  // Few starts come to this question, and all would wait for its texts.
  return answer && <Question answer={answer} />;
}

function Question({ answer }: { answer: (isSure: boolean) => void }) {
  const { t } = useTranslation('common', { keyPrefix: 'auth.logOut' });
  const { t: tCommon } = useTranslation('common');
  const { isOpen, isByLink } = useSignOutQuestion();
  return (
    <Dialog
      visible={isOpen}
      onDismiss={() => answer(false)}
      headerTitle={t('title')}
      description={[isByLink && t('byLink'), t('deletes')].filter(Boolean).join(' ')}
      actions={[
        {
          label: t('confirm'),
          type: 'text-destructive',
          trackingId: 'confirm-logout',
          onPress: () => answer(true),
        },
        { label: tCommon('cancel'), trackingId: 'cancel-logout' },
      ]}
    />
  );
}
