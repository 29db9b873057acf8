import { randomUUID } from 'expo-crypto';
import { useRouter } from 'expo-router';
import { useRef, useState } from 'react';
import { useTranslation } from 'react-i18next';
import { View } from 'react-native';
import { StyleSheet } from 'react-native-unistyles';
import { ObligoError } from '@/shared/errors/errors';
import { useThrowToErrorBoundary } from '@/shared/errors/use-throw-to-error-boundary';
import { useEventStream } from '@/shared/event-stream/use-event-stream';
import { SCRIPT_MISSING } from '@/shared/web-page/page-around-script';
import { WebPage, type PageMessage } from '@/shared/web-page/web-page';
import {
  ObligoEvents,
  readWidgetMessage,
  widgetLoader,
  widgetPage,
  type ObligoSession,
  type WidgetMessage,
} from './widget-page';

type ObligoWidgetProps = ObligoSession & {
  /** The resident has signed up with the partner. */
  onSignupComplete: () => void;
  /** They would rather pay the deposit. */
  redirectToResideskPayment: () => void;
};

const ends: string[] = [ObligoEvents.COMPLETE, ObligoEvents.CLOSE, ObligoEvents.OPT_OUT];

/** The partner's own flow, on a page of the app's. */
export function ObligoWidget({
  onSignupComplete,
  redirectToResideskPayment,
  ...session
}: ObligoWidgetProps) {
  const { t } = useTranslation('onboarding', { keyPrefix: 'securityDepositAlternative' });
  const router = useRouter();
  const recordEvent = useRecordEvent();
  const { throwToErrorBoundary } = useThrowToErrorBoundary();
  const hasEnded = useRef(false);

  const hear = ({ data }: PageMessage) => {
    const message = readWidgetMessage(data);
    if (!message) return;
    const event = String(message.eventType);
    if (event === SCRIPT_MISSING) {
      throwToErrorBoundary(new ObligoError('[Network] The script of Obligo is missing'));
    }
    // The first word about the end holds: a flow that was declined closes itself too, and the payments with it.
    const isEnd = !hasEnded.current && ends.includes(event);
    if (isEnd) hasEnded.current = true;
    if (isEnd && event === ObligoEvents.COMPLETE) onSignupComplete();
    recordEvent(event, message);
    if (isEnd && event === ObligoEvents.OPT_OUT) redirectToResideskPayment();
    else if (isEnd) router.dismissTo('/onboarding');
  };

  return (
    <View style={styles.widget}>
      <WebPage
        title={t('title')}
        html={widgetPage}
        script={widgetLoader(session)}
        onMessage={hear}
        loadingSign={null}
        testID="obligo-widget"
      />
    </View>
  );
}

/** Tells the business behind the API what the partner's flow said: all of an error, the least of the rest. */
function useRecordEvent() {
  const sendEvent = useEventStream();
  const [flowId] = useState(() => randomUUID());
  const dataOf = (type: string, message: WidgetMessage) => {
    if (type === ObligoEvents.ERROR) return message;
    const isWay = type === ObligoEvents.CLOSE || type === ObligoEvents.OPT_OUT;
    return isWay ? { step: message.step } : undefined;
  };
  return (type: string, message: WidgetMessage) => {
    if (!Object.values<string>(ObligoEvents).includes(type)) return;
    void sendEvent({
      eventName: 'security_deposit_alternative_obligo_widget_events',
      eventData: { type, data: dataOf(type, message), flow_id: flowId },
    });
  };
}

const styles = StyleSheet.create((_theme, runtime) => ({
  // The partner's pages know no dark theme.
  widget: { flex: 1, paddingBottom: runtime.insets.bottom, backgroundColor: '#FFFFFF' },
}));
