import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { afterTimeAwake } from '@/shared/platform/time-awake';
import { useBuyFlowStore } from '../buy-flow-store';
import { WidgetEvent } from '../purchase-names';
import { readCard, type Card } from './card';
import type { TokenHandlers } from './payment-widget';
import { useWidgetEvent } from './use-widget-event';

/** When the carrier hasn't answered by then, the card counts as refused. */
const VERIFY_LIMIT_MS = 30_000;

type Options = {
  onVerified: () => void;
  onRefused: () => void;
};

/** The card in the carrier's form. While it is being changed there is none, so nobody pays with the old one. */
export function useCard({ onVerified, onRefused }: Options) {
  const flowId = useBuyFlowStore((state) => state.flowId);
  const sendWidgetEvent = useWidgetEvent(flowId);
  // A ref, because development tools show state.
  const card = useRef<Card>(undefined);
  const [tokenReceived, setTokenReceived] = useState(false);
  const [verifiesSince, setVerifiesSince] = useState<number>();
  const isVerifyingCard = verifiesSince !== undefined;

  const settle = (next: Card | undefined, event: WidgetEvent) => {
    card.current = next?.token ? next : undefined;
    setTokenReceived(card.current !== undefined);
    setVerifiesSince(undefined);
    sendWidgetEvent(event);
  };
  const handleTokenFailed = () => {
    settle(undefined, WidgetEvent.TOKEN_FAILED);
    onRefused();
  };
  const handlers: TokenHandlers = {
    handleTokenGeneratingEvent: () => {
      card.current = undefined;
      setVerifiesSince(Date.now());
      sendWidgetEvent(WidgetEvent.TOKEN_INITIATED);
    },
    handleTokenEvent: ({ data }) => {
      settle(readCard(data), WidgetEvent.TOKEN_COMPLETED);
      onVerified();
    },
    handleTokenFailed,
  };

  const giveUp = useEffectEvent(handleTokenFailed);
  useEffect(
    () => (verifiesSince ? afterTimeAwake(VERIFY_LIMIT_MS, () => giveUp()) : undefined),
    [verifiesSince],
  );

  return { ...handlers, flowId, isVerifyingCard, tokenReceived, readHeldCard: () => card.current };
}
