import { useCallback } from 'react';
import { ProblemError } from '@/shared/api/read-answer';
import { RentersInsuranceError } from '@/shared/errors/errors';
import { useEventStream } from '@/shared/event-stream/use-event-stream';
import { i18n } from '@/shared/localization/i18n';
import { Datadog } from '@/shared/monitoring/datadog';

export const BuyFlowErrorSource = {
  Bind: 'BIND',
  BuyFlow: 'BUY_FLOW',
  DeleteBuyFlow: 'DELETE_BUY_FLOW',
  ProductInfo: 'PRODUCT_INFO',
  Quote: 'QUOTE',
  ScrubAddress: 'SCRUB_ADDRESS',
  Settings: 'SETTINGS',
  TermsAndConditions: 'TERMS_AND_CONDITIONS',
} as const;
export type BuyFlowErrorSource = (typeof BuyFlowErrorSource)[keyof typeof BuyFlowErrorSource];

export type BuyFlowErrorData = { message: string; description: unknown };

/** Without a message of the server's, there is a general one. */
export const createBuyFlowErrorData = ({
  message,
  description = '',
}: { message?: string | null; description?: unknown } = {}): BuyFlowErrorData => ({
  message: message || i18n.t('errors.default', { ns: 'rentersInsurance' }),
  description,
});

/** What the business hears of a call that failed. */
export const readErrorData = (error: unknown) =>
  createBuyFlowErrorData(error instanceof ProblemError ? error.problem : { description: error });

/** For the error page and monitoring: "renters insurance quote problem: GenericProblem". */
export function createBuyFlowError(subject: string, cause: Error) {
  const reason = cause instanceof ProblemError ? `problem: ${cause.problem.__typename}` : 'error:';
  return new RentersInsuranceError(`renters insurance ${subject} ${reason}`, { cause });
}

const NAME = 'renters_insurance_buy_flow_error';

/** For errors outside of the purchase's form. Inside, `useCreateBuyFlowErrorEvent` adds what the form holds. */
export function useShortBuyFlowErrorEvent() {
  const sendEvent = useEventStream();
  return useCallback(
    (source: BuyFlowErrorSource, { message, description }: BuyFlowErrorData, more?: object) => {
      const eventData = {
        error_source: source,
        error_message: message,
        error_description: description,
        ...more,
      };
      Datadog.logError(NAME, eventData);
      return sendEvent({ eventName: NAME, eventData });
    },
    [sendEvent],
  );
}
