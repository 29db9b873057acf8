import { useTranslation } from 'react-i18next';
import type { Api } from '@/shared/outbox/sending';
import { StillChecking } from '@/shared/outbox/still-checking';
import { useParcels } from '@/shared/outbox/use-send-once';
import { Page } from '@/shared/page/page';
import { pageStyles } from '@/shared/page/page-styles';
import { Conversation } from './conversation';
import { requestSending } from './request-sending';
import { wayToRequest } from './responder-machine';
import { useIntake } from './use-intake';
import { useUnfinishedRequest } from './unfinished-request';
import { RedirectWidget } from './widgets/redirect-widget';

/** Where residents say what is broken. */
export function NewMaintenanceRequestScreen() {
  const { t } = useTranslation('maintenance');
  const { t: tCommon } = useTranslation('common');
  return (
    <Page
      isModal
      testID="maintenance-new-screen"
      header={{
        title: t('newRequest'),
        dismissType: 'icon',
        dismissText: tCommon('close'),
      }}
      containerStyle={pageStyles.edgeToEdge}
      fabPosition="top-right"
    >
      <MaintenanceRequest />
    </Page>
  );
}

/** Begins anew, once it is known what became of the last request. */
function MaintenanceRequest() {
  const { scope, api, parcels } = useParcels(requestSending, '');
  const unfinished = useUnfinishedRequest(scope);
  if (unfinished?.created) {
    return <RedirectWidget options={[wayToRequest(unfinished.created.id)]} />;
  }
  return unfinished ? (
    <Intake scope={scope} api={api} hasFailed={unfinished.hasFailed} />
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
  errorMessage: '',
  onDismissError: () => {},
  onSubmission: () => {},
};

type IntakeProps = { scope: string; api: Api; hasFailed?: boolean };

const Intake = ({ scope, api, hasFailed }: IntakeProps) => (
  <Conversation {...useIntake(scope, api, hasFailed)} />
);
