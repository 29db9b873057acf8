import { randomUUID } from 'expo-crypto';
import { useIsFocused, useRouter } from 'expo-router';
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { useTranslation } from 'react-i18next';
import { View } from 'react-native';
import { StyleSheet } from 'react-native-unistyles';
import { afterTimeAwake } from '@/shared/platform/time-awake';
import { ObligoError } from '@/shared/errors/errors';
import { useThrowToErrorBoundary } from '@/shared/errors/use-throw-to-error-boundary';
import { useEventStream } from '@/shared/event-stream/use-event-stream';
import { useWhen } from '@/shared/hooks/use-when';
import { WebPage, type PageMessage } from '@/shared/web-page/web-page';
import { LoadingSpinner } from './loading-spinner';
import {
  ObligoEvents,
  readWidgetMessage,
  SCRIPT_LOADED,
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

/** Where the partner's flow leads when it is over. */
const endOf = (event: unknown) => {
  if (event === ObligoEvents.OPT_OUT) return 'payments';
  return event === ObligoEvents.COMPLETE || event === ObligoEvents.CLOSE ? 'hub' : undefined;
};
const failures = ['init-error', 'obligo-widget-render-error'];
const SCRIPT_LIMIT_MS = 30_000;

/** The partner's own flow, on a page of the app's. */
export function ObligoWidget({
  onSignupComplete,
  redirectToResideskPayment,
  ...session
}: ObligoWidgetProps) {
  const { t } = useTranslation('onboarding', { keyPrefix: 'securityDepositAlternative' });
  const recordEvent = useRecordEvent();
  const { throwToErrorBoundary } = useThrowToErrorBoundary();
  const [isScriptThere, setIsScriptThere] = useState(false);
  const [end, setEnd] = useState<ReturnType<typeof endOf>>();
  const hasEnded = useRef(false);
  const fail = (reason: string) => throwToErrorBoundary(new ObligoError(reason));

  const giveUp = useEffectEvent(() => fail('The partner’s script has not loaded in time'));
  useEffect(
    () => (isScriptThere ? undefined : afterTimeAwake(SCRIPT_LIMIT_MS, () => giveUp())),
    [isScriptThere],
  );

  const hear = ({ data }: PageMessage) => {
    const message = readWidgetMessage(data);
    if (!message) return;
    const event = String(message.eventType);
    if (message.message === SCRIPT_LOADED) setIsScriptThere(true);
    if (failures.includes(event)) fail(`${event}: ${String(message.error)}`);
    // The first word about the end holds: a flow that was declined may close itself too.
    if (endOf(event) && !hasEnded.current) {
      hasEnded.current = true;
      if (event === ObligoEvents.COMPLETE) onSignupComplete();
      setEnd(endOf(event));
    }
    recordEvent(event, message);
  };

  const router = useRouter();
  const isFocused = useIsFocused();
  // Also when the resident comes back to a flow that ended while they were elsewhere.
  useWhen(isFocused && end, () => {
    if (end === 'hub') router.dismissTo('/onboarding');
    else redirectToResideskPayment();
  });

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
      {(!isScriptThere || end === 'payments') && <LoadingSpinner />}
    </View>
  );
}

/** Tells the business behind the API what the partner's flow said: all of an error, of the rest the least. */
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
