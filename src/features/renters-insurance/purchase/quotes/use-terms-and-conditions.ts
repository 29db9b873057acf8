import type { VariablesOf } from 'gql.tada';
import { graphql } from '@/shared/api/graphql';
import { useAnswer } from '@/shared/api/use-answer';
import { useResidencyId } from '@/shared/session/session-hooks';
import { BuyFlowErrorSource } from '../flow/error-event';
import { useErrorPageFor } from '../flow/use-create-buy-flow-error-event';
import type { Quote } from '../offer-schemas';
import { PaymentPlan } from '../purchase-names';

const termsQuery = graphql(`
  query RentersInsuranceTermsAndConditions(
    $residencyId: ID!
    $annualPremiumAmount: String!
    $downPaymentAmount: String!
    $hasInstallmentFee: Boolean!
    $installmentAmount: String!
    $paymentPlan: String!
    $state: String!
  ) {
    rentersInsuranceTermsAndConditions(
      residencyId: $residencyId
      annualPremiumAmount: $annualPremiumAmount
      downPaymentAmount: $downPaymentAmount
      hasInstallmentFee: $hasInstallmentFee
      installmentAmount: $installmentAmount
      paymentPlan: $paymentPlan
      state: $state
    ) {
      __typename
      ... on RentersInsuranceTermsAndConditions {
        id
        text
      }
      ... on Problem {
        message
      }
    }
  }
`);

type Variables = VariablesOf<typeof termsQuery>;
type TermsVariables = Omit<Variables, 'residencyId'>;

/** The terms name the fee of an instalment, not the instalment. */
export function toTermsVariables(
  { annualPremiumAmount, downpaymentAmount, installmentFee }: Quote,
  plan: PaymentPlan,
  state: string,
): TermsVariables {
  const isMonthly = plan === PaymentPlan.Monthly;
  return {
    state: state.toUpperCase(),
    paymentPlan: { Monthly: 'monthly', Annual: 'annually' }[plan],
    hasInstallmentFee: isMonthly && installmentFee.value !== 0,
    installmentAmount: installmentFee.format(),
    downPaymentAmount: downpaymentAmount.format(),
    annualPremiumAmount: annualPremiumAmount.format(),
  };
}

/** The terms of one price, as Markdown; nothing until they are there. */
export function useTermsAndConditions(variables: TermsVariables | undefined): string | undefined {
  const residencyId = useResidencyId();
  const { data, failure } = useAnswer({
    query: termsQuery,
    // Paused until they are complete.
    variables: { ...variables, residencyId } as Variables,
    pause: !variables,
  });
  useErrorPageFor(failure, BuyFlowErrorSource.TermsAndConditions, 'terms and conditions');
  return data?.rentersInsuranceTermsAndConditions.text;
}
