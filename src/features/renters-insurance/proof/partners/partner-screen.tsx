import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet, useUnistyles } from 'react-native-unistyles';
import { useAnswer } from '@/shared/api/use-answer';
import { RentersInsuranceError } from '@/shared/errors/errors';
import { useThrowToErrorBoundary } from '@/shared/errors/use-throw-to-error-boundary';
import { useEventStream } from '@/shared/event-stream/use-event-stream';
import { StillChecking } from '@/shared/outbox/still-checking';
import { LoadingSpinner } from '@/shared/page/loading-spinner';
import { useFeatures } from '@/shared/residency/use-features';
import { useResidencyId } from '@/shared/session/session-hooks';
import { SCRIPT_MISSING } from '@/shared/web-page/page-around-script';
import { WebPage, WebPageError } from '@/shared/web-page/web-page';
import { DismissTo } from '@/shared/navigation/dismiss-to';
import { EdgeToEdgeScrollView } from '../../coverage/controls/edge-to-edge-page';
import { useOccupancyCoverage } from '../../coverage/use-occupancy-coverage';
import { useVisit } from '../../coverage/use-visit';
import { readMessage, type Partner, type WidgetBridgeMessage } from './partner';
import { useConfirmOnce } from './use-confirm-once';
import { useConnection } from './use-connection';
import { keepPage, writePage, writeScript } from './widget-page';

/** For leases that require insurance, where the partner is switched on. Others go to get-started. */
export function PartnerScreen({ partner }: { partner: Partner }) {
  const coverage = useOccupancyCoverage();
  const flags = useFeatures([partner.flag], { orThrow: RentersInsuranceError }).data;
  if (!coverage || !flags) return null;
  return coverage.insuranceRequired && flags[partner.flag] ? (
    <InsurerSignIn partner={partner} />
  ) : (
    <DismissTo href="/renters-insurance/get-started" />
  );
}

/** The partner's page, where residents sign in to their insurer's account. */
function InsurerSignIn({ partner }: { partner: Partner }) {
  const { name, eventName, messageError } = partner;
  const { t } = useTranslation('rentersInsurance', { keyPrefix: 'widgets' });
  const { colors } = useUnistyles().theme;
  const { throwToErrorBoundary } = useThrowToErrorBoundary();
  const sendEvent = useEventStream();
  const [isLoaded, setIsLoaded] = useState(false);
  const { confirm, isConfirming, isInDoubt } = useConfirmOnce(partner);
  const connection = useConnection(partner, isLoaded || isConfirming);
  const settings = useSettings(partner);
  useVisit();

  const act = (message: WidgetBridgeMessage, connectionId: string) => {
    if (message.eventType === SCRIPT_MISSING) {
      return throwToErrorBoundary(new WebPageError(`[Network] The script of ${name} is missing`));
    }
    const { event, confirmation } = partner.interpret(message, connectionId);
    if (message.eventType === 'load') setIsLoaded(true);
    if (event) void sendEvent({ eventName, eventData: event });
    if (confirmation) confirm(confirmation);
  };

  const hear = (text: string, connectionId: string) => {
    try {
      act(readMessage(text), connectionId);
    } catch (error) {
      throwToErrorBoundary(new RentersInsuranceError(messageError + String(error)));
    }
  };

  const isWaiting = !isLoaded || isConfirming;
  return (
    <EdgeToEdgeScrollView testID={`${name}-widget-page-scrollview`}>
      {isWaiting && (
        <LoadingSpinner>
          <StillChecking isInDoubt={isInDoubt} />
        </LoadingSpinner>
      )}
      {settings && connection && (
        <WebPage
          key={connection.id}
          title={t(`${partner.textKey}.title`)}
          html={writePage(partner.element)}
          script={writeScript({
            ...settings,
            isReady: partner.isReady,
            start: partner.start({ ...settings, ...connection }, colors),
          })}
          decide={keepPage}
          onMessage={({ data }) => hear(data, connection.id)}
          loadingSign={null}
          style={isWaiting ? styles.hidden : styles.page}
        />
      )}
    </EdgeToEdgeScrollView>
  );
}

/** What the partner's page needs to know; nothing as long as a part of it is missing. */
function useSettings({ settingsQuery }: Partner) {
  const variables = { residencyId: useResidencyId() };
  const { data } = useAnswer({ query: settingsQuery, variables });
  const [settings] = Object.values(data ?? {});
  const isWhole = settings && Object.values(settings).every(Boolean);
  return isWhole ? (settings as Parameters<Partner['start']>[0]) : undefined;
}

const styles = StyleSheet.create((_, runtime) => ({
  // What the partner has at its bottom stands above the phone's own bar.
  page: { flex: 1, marginBottom: runtime.insets.bottom },
  hidden: { height: 0, opacity: 0 },
}));
