import { useRef, useState } from 'react';
import { useBuyFlowStore } from '../buy-flow-store';
import { WidgetEvent } from '../purchase-names';
import { readCard, type Card } from './card';
import type { TokenHandlers } from './payment-widget';
import { useWidgetEvent } from './use-widget-event';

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
  const [isVerifyingCard, setIsVerifyingCard] = useState(false);

  const settle = (next: Card | undefined, event: WidgetEvent) => {
    card.current = next?.token ? next : undefined;
    setTokenReceived(card.current !== undefined);
    setIsVerifyingCard(false);
    sendWidgetEvent(event);
  };
  const handleTokenFailed = () => {
    settle(undefined, WidgetEvent.TOKEN_FAILED);
    onRefused();
  };
  const handlers: TokenHandlers = {
    handleTokenGeneratingEvent: () => {
      card.current = undefined;
      setIsVerifyingCard(true);
      sendWidgetEvent(WidgetEvent.TOKEN_INITIATED);
    },
    handleTokenEvent: ({ data }) => {
      settle(readCard(data), WidgetEvent.TOKEN_COMPLETED);
      onVerified();
    },
    handleTokenFailed,
  };

  return { ...handlers, flowId, isVerifyingCard, tokenReceived, readHeldCard: () => card.current };
}
