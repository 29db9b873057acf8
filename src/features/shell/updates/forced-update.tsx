import { UntrackedButton } from 'design-system';
import { useEffect } from 'react';
import { Datadog } from '@/shared/monitoring/datadog';
import { FullScreenSplashPage } from '@/shared/page/full-screen-splash-page';
import { openUpdate, type UpdateAdvice } from './version-check';

/** The only way on is the update. */
export function ForcedUpdate({ payload }: { payload: UpdateAdvice }) {
  useEffect(() => Datadog.logInfo('Forced update shown'), []);
  const { title, message, button } = payload.alert;
  return (
    <FullScreenSplashPage
      title={title}
      subtitle={message ?? ''}
      hideSubtitle={!message}
      image={null}
      testID="forced-update"
    >
      <UntrackedButton
        text={button}
        onPress={() => {
          void openUpdate(payload);
          Datadog.logInfo('Forced update button pressed');
        }}
      />
    </FullScreenSplashPage>
  );
}
