import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import type { Api } from '@/shared/outbox/sending';
import { StillChecking } from '@/shared/outbox/still-checking';
import { useParcels } from '@/shared/outbox/use-send-once';
import { Page } from '@/shared/page/page';
import { pageStyles } from '@/shared/page/page-styles';
import { Conversation } from './conversation';
import { readDraft } from './intake-draft';
import { requestSending } from './request-sending';
import { wayToRequest } from './responder-machine';
import { useIntake } from './use-intake';
import { useClose } from './use-close';
import { useUnfinishedRequest } from './unfinished-request';
import { RedirectWidget } from './widgets/redirect-widget';

/** Where residents say what is broken. */
export function NewMaintenanceRequestScreen() {
  const { t } = useTranslation('maintenance');
  const { t: tCommon } = useTranslation('common');
  const { close, dialog } = useClose(useParcels(requestSending, '').scope);
  return (
    <Page
      isModal
      testID="maintenance-new-screen"
      header={{
        title: t('newRequest'),
        dismissType: 'icon',
        dismissText: tCommon('close'),
        onDismiss: close,
      }}
      containerStyle={pageStyles.edgeToEdge}
      fabPosition="top-right"
    >
      <MaintenanceRequest />
      {dialog}
    </Page>
  );
}

/** Goes on with what the last intake has left, else begins anew. */
function MaintenanceRequest() {
  const { scope, api, parcels } = useParcels(requestSending, '');
  const unfinished = useUnfinishedRequest(scope);
  if (unfinished?.created) {
    return <RedirectWidget options={[wayToRequest(unfinished.created.id)]} />;
  }
  return unfinished ? (
    <Intake scope={scope} api={api} />
  ) : (
    <>
      <StillChecking isInDoubt={parcels.some(({ isInDoubt }) => isInDoubt)} />
      <Conversation {...nothingYet} />
    </>
  );
}

const nothingYet = {
  chats: [],
  disabledInput: true,
  responding: false,
  isLocked: false,
  shouldAnimate: true,
  onSubmission: () => {},
};

function Intake({ scope, api }: { scope: string; api: Api }) {
  const [draft] = useState(() => readDraft(scope));
  const intake = useIntake(scope, api, draft);
  return <Conversation firstText={draft.text} {...intake} />;
}
