import { usePathname } from 'expo-router';
import { useCallback } from 'react';
import { useThrowToErrorBoundary } from '@/shared/errors/use-throw-to-error-boundary';
import { useWhen } from '@/shared/hooks/use-when';
import { Datadog } from '@/shared/monitoring/datadog';
import { hideInReports } from '@/shared/platform/private-texts';
import { useBuyFlowStore } from '../buy-flow-store';
import { useCurrentCoverageList } from './use-current-coverage-list';
import { useBuyFlowForm } from './buy-flow-form';
import {
  createBuyFlowError,
  readErrorData,
  useShortBuyFlowErrorEvent,
  type BuyFlowErrorData,
  type BuyFlowErrorSource,
} from './error-event';
import { parseBuyFlowSchema } from './parse-buy-flow-schema';

/** Tells the business and monitoring which call failed, and where in the purchase the resident was. */
export function useCreateBuyFlowErrorEvent() {
  const sendShortEvent = useShortBuyFlowErrorEvent();
  const form = useBuyFlowForm();
  const path = usePathname();
  const flowId = useBuyFlowStore((state) => state.flowId);
  const [coverages] = useCurrentCoverageList();
  const amount = coverages.find(({ name }) => name === 'liability')?.amount?.value;

  return useCallback(
    (source: BuyFlowErrorSource, data: BuyFlowErrorData) => {
      const schemaName = parseBuyFlowSchema(path) ?? undefined;
      if (!schemaName) Datadog.logError('buy_flow_schema_parse_failed', { pathname: path });
      const address = form.getValues('property.address');
      // The business gets the address. Monitoring mustn't.
      hideInReports(address);
      return sendShortEvent(source, data, {
        addr_1: address?.address1,
        addr_2: address?.address2,
        city: address?.city,
        state: address?.state,
        postal_code: address?.postalCode,
        liability_coverage_amount: amount,
        current_route: path,
        flow_id: flowId,
        schema_name: schemaName,
      });
    },
    [sendShortEvent, form, path, flowId, amount],
  );
}

/** For a failed call that the screen needs: reports it, and shows the error page. */
export function useFailWithErrorPage() {
  const tellError = useCreateBuyFlowErrorEvent();
  const { throwToErrorBoundary } = useThrowToErrorBoundary();
  return useCallback(
    (source: BuyFlowErrorSource, subject: string, cause: Error) => {
      void tellError(source, readErrorData(cause));
      throwToErrorBoundary(createBuyFlowError(subject, cause));
    },
    [tellError, throwToErrorBoundary],
  );
}

/** Does the same when data that a screen needs has failed to load, once for each failure. */
export function useErrorPageFor(
  failure: Error | undefined,
  source: BuyFlowErrorSource,
  subject: string,
) {
  const fail = useFailWithErrorPage();
  useWhen(failure, (cause) => fail(source, subject, cause));
}
