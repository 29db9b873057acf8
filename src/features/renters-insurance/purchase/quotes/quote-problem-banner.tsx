import { useBuyFlowStore } from '../buy-flow-store';
import type { BuyFlowStepName } from '../purchase-names';
import { BuyFlowAlertBanner } from '../controls/buy-flow-alert-banner';

export function QuoteProblemBanner({ stepName }: { stepName?: BuyFlowStepName }) {
  const message = useBuyFlowStore((state) => state.quoteProblem && state.quoteProblemMessage);
  return message ? <BuyFlowAlertBanner text={message} stepName={stepName} /> : null;
}
