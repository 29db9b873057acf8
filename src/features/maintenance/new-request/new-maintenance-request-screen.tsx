import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet } from 'react-native-unistyles';
import { Page } from '@/shared/page/page';
import { useResidencyId, useUserInfo } from '@/shared/session/session-hooks';
import { Conversation } from './conversation';
import { descriptionIn, noDraft, readDraft } from './intake-draft';
import type { Owner } from './request-sending';
import { wayToRequest } from './responder-machine';
import { useIntake } from './use-intake';
import { useUnfinishedRequest } from './use-unfinished-request';
import { RedirectWidget } from './widgets/redirect-widget';

/** Where residents say what is broken. */
export function NewMaintenanceRequestScreen() {
  const { t } = useTranslation('maintenance');
  const { t: tCommon } = useTranslation('common');
  return (
    <Page
      isModal
      testID="maintenance-new-screen"
      header={{ title: t('newRequest'), dismissType: 'icon', dismissText: tCommon('close') }}
      containerStyle={styles.page}
      fabPosition="top-right"
    >
      <MaintenanceRequest />
    </Page>
  );
}

/** Goes on with what the last intake has left, else begins anew. */
function MaintenanceRequest() {
  const owner = { residencyId: useResidencyId(), userId: useUserInfo()?.userId };
  const unfinished = useUnfinishedRequest(owner);
  if (unfinished?.created) {
    return <RedirectWidget options={[wayToRequest(unfinished.created.id)]} />;
  }
  return unfinished ? (
    <Intake owner={owner} about={unfinished.description} />
  ) : (
    <Conversation {...nothingYet} />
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

function Intake({ owner, about }: { owner: Owner; about: string }) {
  const [draft] = useState(() => {
    const kept = readDraft(owner);
    // One about something else is still being sent.
    return descriptionIn(kept) === about ? kept : noDraft;
  });
  const intake = useIntake(owner, draft);
  return <Conversation firstText={draft.text} {...intake} />;
}

const styles = StyleSheet.create((theme) => ({
  page: {
    backgroundColor: theme.colors.containerLowest,
    paddingHorizontal: 0,
    paddingTop: 0,
    paddingBottom: 0,
  },
}));
