import { Text, TextLink } from 'design-system';
import { useRouter } from 'expo-router';
import { useTranslation } from 'react-i18next';
import { usePaymentsHomeEventStream } from '../use-payments-home-event-stream';

/** The way from the payments to the lender's offer. */
export function BesteggLearnMore() {
  const { t } = useTranslation('payments', { keyPrefix: 'paymentsPage' });
  const router = useRouter();
  const sendEvent = usePaymentsHomeEventStream();
  const open = () => {
    router.navigate('/payments/bestegg/apply');
    sendEvent({
      eventName: 'bestegg_hearthlane_events',
      eventData: { event_description: 'Learn more clicked on payment home page' },
    });
  };
  return (
    <Text isCentred>
      {t('applyForBestEgg')}
      <TextLink trackingId="openBesteggApplication" onPress={open}>
        {t('learnMore')}
      </TextLink>
    </Text>
  );
}
