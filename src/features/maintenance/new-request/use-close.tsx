import { Dialog } from 'design-system';
import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { useDismiss } from '@/shared/page/use-dismiss';
import { forgetRequest, isHalfTold } from './unfinished-request';

/**
 * The intake's own "Close", which alone gives up what was told, and asks first. Whatever else takes the
 * screen away leaves all for the next time.
 */
export function useClose(scope: string) {
  const { t } = useTranslation('maintenance', { keyPrefix: 'requestChat' });
  const dismiss = useDismiss();
  const [isAsking, setIsAsking] = useState(false);
  const leaveBy = (leave: () => void) => () => {
    setIsAsking(false);
    leave();
  };
  return {
    close: () => (isHalfTold(scope) ? setIsAsking(true) : dismiss()),
    dialog: (
      <Dialog
        visible={isAsking}
        dismissable
        onDismiss={() => setIsAsking(false)}
        headerTitle={t('closeDialog.title')}
        description={t('closeDialog.message')}
        actions={[
          {
            label: t('closeDialog.discard'),
            type: 'text-destructive',
            onPress: leaveBy(() => {
              forgetRequest(scope);
              dismiss();
            }),
            trackingId: 'chat-close-discard',
          },
          { label: t('finishLater'), onPress: leaveBy(dismiss), trackingId: 'chat-close-later' },
        ]}
        testID="close-intake-dialog"
      />
    ),
  };
}
