import { useIsFocused } from 'expo-router';
import { useEffect, useEffectEvent } from 'react';
import { useClient } from 'urql';
import { useThrowToErrorBoundary } from '@/shared/errors/use-throw-to-error-boundary';
import { useFocusedInterval } from '@/shared/hooks/use-focused-interval';
import { useFocusEffect } from '@/shared/navigation/use-focus-effect';
import { useBuyFlowStore } from '../buy-flow-store';
import { BuyFlowErrorSource } from '../flow/error-event';
import { useCreateBuyFlowErrorEvent } from '../flow/use-create-buy-flow-error-event';
import type { Quote } from '../offer-schemas';
import { selectQuoteWithCoverages } from '../product/coverage-selectors';
import { useCurrentCoverageList } from '../flow/use-current-coverage-list';
import {
  askForQuotes,
  askLostQuotesAgain,
  writeQuestion,
  type QuoteVariables,
} from './ask-for-quotes';
import { useQuoteVariables } from './use-quote-variables';

const none: readonly Quote[] = [];

/**
 * The quotes of all packages for the date, address and people in the form; empty until they are there. The
 * screen in front asks for them.
 */
export function useQuotes(): readonly Quote[] {
  const variables = useQuoteVariables();
  const quotes = useBuyFlowStore((state) => state.quotes);
  const asked = useBuyFlowStore((state) => state.quotesVariables);
  const isAsked = variables !== undefined && writeQuestion(variables) === writeQuestion(asked);
  useFailWithQuotes();
  useAsk(variables, quotes);
  return isAsked ? quotes : none;
}

/** The price of what is chosen, for every screen that shows one or its reference number. */
export function useChosenQuote(): Quote | undefined {
  const quotes = useQuotes();
  const [coverages] = useCurrentCoverageList();
  // An empty list of coverages would match any quote.
  const isKnown = quotes.length > 0 && coverages.length > 0;
  return isKnown ? selectQuoteWithCoverages(quotes, coverages) : undefined;
}

/** Asks at each focus and each change, and again when the store's quotes have been removed. */
function useAsk(variables: QuoteVariables | undefined, quotes: readonly Quote[]) {
  const client = useClient();
  const isFocused = useIsFocused();
  const tellError = useCreateBuyFlowErrorEvent();
  const ask = useEffectEvent(() => {
    if (!variables) return;
    void askForQuotes(client, variables, (data) => tellError(BuyFlowErrorSource.Quote, data));
  });
  const question = writeQuestion(variables);
  useEffect(() => {
    if (isFocused) ask();
  }, [isFocused, question, quotes]);

  const isOutOfReach = useBuyFlowStore((state) => state.isOutOfReach);
  useFocusedInterval({ callback: askLostQuotesAgain, disabled: !isOutOfReach });
}

/**
 * When quotes fail to load, the screen in front shows the error page. "Refresh" brings it back to the
 * front, which clears the failure, so that the same can be asked again.
 */
function useFailWithQuotes() {
  const { throwToErrorBoundary } = useThrowToErrorBoundary();
  useFocusEffect(() => {
    const { quoteFailure, setQuoteVariables } = useBuyFlowStore.getState();
    if (quoteFailure) setQuoteVariables(undefined);
    return useBuyFlowStore.subscribe((now, before) => {
      if (now.quoteFailure && now.quoteFailure !== before.quoteFailure) {
        throwToErrorBoundary(now.quoteFailure);
      }
    });
  }, [throwToErrorBoundary]);
}
