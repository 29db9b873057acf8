import { useNavigation, useRouter } from 'expo-router';
import { CommonActions } from 'expo-router/react-navigation';
import { useCallback } from 'react';
import { useEventStream } from '@/shared/event-stream/use-event-stream';
import { remove } from '@/shared/outbox/parcels';
import { useParcels, useSendOnce } from '@/shared/outbox/use-send-once';
import { usePurchasedPolicyStore } from '../purchased-policy-store';
import { binding, type BoughtPolicy } from './binding';
import { recordBoughtPolicy } from './one-tap-event';
import { useSnapshotDownPaymentAmount } from './price-snapshots';

/**
 * Buys the policy once, then replaces this screen with the confirmation. When a purchase is still being
 * sent, or came through after its answer was lost, the confirmation opens too.
 */
export function useBind(
  options?: Pick<Parameters<typeof useSendOnce>[1] & object, 'isSilentOnFailure'>,
) {
  const router = useRouter();
  const navigation = useNavigation();
  const sendEvent = useEventStream();
  const snapshotDownPayment = useSnapshotDownPaymentAmount();
  const setPolicy = usePurchasedPolicyStore((state) => state.setPolicy);

  const confirm = ({ policyNumber, effectiveDate, oneTapEvent, ...order }: BoughtPolicy) => {
    snapshotDownPayment(order);
    setPolicy(policyNumber, effectiveDate);
    if (oneTapEvent) recordBoughtPolicy(oneTapEvent, policyNumber, sendEvent);
    // The back key must not lead to the steps of a purchase that is over.
    const { routes, index, ...state } = navigation.getState()!;
    navigation.dispatch(CommonActions.reset({ ...state, index: 0, routes: routes.slice(index) }));
    router.replace(order.confirmationRoute);
  };
  return useSendOnce(binding, { onArrived: confirm, ...options });
}

/** Removes a purchase from the phone once its confirmation has been shown. */
export function useForgetPurchase() {
  const { parcels } = useParcels(binding, '');
  return useCallback(() => parcels.forEach(({ id }) => remove(id)), [parcels]);
}
