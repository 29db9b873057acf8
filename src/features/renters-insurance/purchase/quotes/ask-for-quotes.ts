import type { Client } from '@urql/core';
import type { VariablesOf } from 'gql.tada';
import { graphql } from '@/shared/api/graphql';
import { ProblemError } from '@/shared/api/read-answer';
import { readOutcome } from '@/shared/outbox/sending';
import { useBuyFlowStore } from '../buy-flow-store';
import {
  createBuyFlowError,
  createBuyFlowErrorData,
  readErrorData,
  type BuyFlowErrorData,
} from '../flow/error-event';
import { QuoteSchema } from '../offer-schemas';

const quoteMutation = graphql(`
  mutation RentersInsuranceQuote($input: RentersInsuranceQuoteInput!) {
    rentersInsuranceQuote(input: $input) {
      __typename
      ... on RentersInsuranceQuotes {
        quotes {
          __typename
          ... on RentersInsuranceQuote {
            annualPremiumAmount
            coverageList {
              amount
              name
              type
            }
            downpaymentAmount
            installmentAmount
            installmentFee
            monthlyPremiumAmount
            policyFee
            referenceNumber
          }
          ... on RentersInsuranceProblem {
            message
          }
        }
      }
      ... on GenericProblem {
        message
      }
    }
  }
`);

export type QuoteVariables = VariablesOf<typeof quoteMutation>;

/** Variables as text, to compare them: amounts count by value, and null is the same as nothing. */
export const writeQuestion = (question?: object) =>
  JSON.stringify(question, (_name, value: unknown) => value ?? undefined);

/**
 * Asks for the quotes of all packages and puts them into the store, unless the same has been asked already.
 * When something else is asked meanwhile, as after a new date, address or home, the answer is dropped.
 */
export async function askForQuotes(
  client: Client,
  variables: QuoteVariables,
  tellError: (data: BuyFlowErrorData) => unknown,
) {
  const store = useBuyFlowStore.getState;
  if (writeQuestion(store().quotesVariables) === writeQuestion(variables)) return;
  // A copy, to recognise this request even when the same is asked again.
  const question = { ...variables };
  store().setQuoteVariables(question);
  const result = await client.mutation(quoteMutation, question).toPromise();
  if (store().quotesVariables !== question) return;

  try {
    const answer = result.data?.rentersInsuranceQuote;
    const outcome = readOutcome(result, answer, 'RentersInsuranceQuotes');
    if (outcome.is !== 'arrived') throw outcome.error;
    const { quotes } = outcome.answer;
    const problem = quotes.find(({ __typename: type }) => type !== 'RentersInsuranceQuote');
    if (quotes.length > 0 && !problem) {
      return store().setQuotes(quotes.map((quote) => QuoteSchema.parse(quote)));
    }
    // There is always a message: without one, the screen would wait for quotes that never come.
    const data = createBuyFlowErrorData(problem as { message?: string } | undefined);
    void tellError(data);
    store().setQuoteProblem(problem?.__typename ?? 'GenericProblem', data.message);
  } catch (cause) {
    // While the same is asked again and again, the business hears of it once.
    if (!store().isOutOfReach) void tellError(readErrorData(cause));
    const isFinal = cause instanceof ProblemError;
    store().setQuoteFailure(createBuyFlowError('quote', cause as Error), isFinal);
  }
}

/**
 * Whoever has lost the answer lets go of the question: the screen in front then asks it again. Gives false, as
 * there is no answer yet.
 */
export function askLostQuotesAgain() {
  const { isQuoteLost, setQuoteVariables } = useBuyFlowStore.getState();
  if (isQuoteLost) setQuoteVariables(undefined);
  return false;
}
