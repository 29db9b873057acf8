import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { StillChecking } from '@/shared/outbox/still-checking';
import { useParcels } from '@/shared/outbox/use-send-once';
import { Page } from '@/shared/page/page';
import { pageStyles } from '@/shared/page/page-styles';
import { useResidencyId, useUserInfo } from '@/shared/session/session-hooks';
import { Conversation } from './conversation';
import { readDraft } from './intake-draft';
import { requestSending, type Owner } from './request-sending';
import { wayToRequest } from './responder-machine';
import { useIntake } from './use-intake';
import { useClose } from './use-close';
import { useUnfinishedRequest } from './unfinished-request';
import { RedirectWidget } from './widgets/redirect-widget';

/** Where residents say what is broken. */
export function NewMaintenanceRequestScreen() {
  const { t } = useTranslation('maintenance');
  const { t: tCommon } = useTranslation('common');
  const owner = { residencyId: useResidencyId(), userId: useUserInfo()?.userId };
  const { close, dialog } = useClose(owner);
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
      <MaintenanceRequest owner={owner} />
      {dialog}
    </Page>
  );
}

/** Goes on with what the last intake has left, else begins anew. */
function MaintenanceRequest({ owner }: { owner: Owner }) {
  const unfinished = useUnfinishedRequest(owner);
  const { parcels } = useParcels(requestSending, '');
  if (unfinished?.created) {
    return <RedirectWidget options={[wayToRequest(unfinished.created.id)]} />;
  }
  return unfinished ? (
    <Intake owner={owner} />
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

function Intake({ owner }: { owner: Owner }) {
  const [draft] = useState(() => readDraft(owner));
  const intake = useIntake(owner, draft);
  return <Conversation firstText={draft.text} {...intake} />;
}
