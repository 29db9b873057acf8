import type { ResultOf, VariablesOf } from 'gql.tada';
import { graphql } from '@/shared/api/graphql';
import type { BuyFlowFormValues, InsuredAddress } from '../form-schemas';
import type { BuyFlowStepName } from '../purchase-names';

export const buyFlowQuery = graphql(`
  query RentersInsuranceBuyFlow($residencyId: ID!) {
    rentersInsuranceBuyFlow(residencyId: $residencyId) {
      __typename
      ... on RentersInsuranceBuyFlow {
        policy {
          effectiveDate
          coverageList {
            name
            amount
            type
          }
          paymentPlan
        }
        policyholder {
          firstName
          lastName
          phoneNumber
          emailAddress
          roommates {
            firstName
            lastName
            includedInPolicy
            rentersInsuranceId
            tenantId
          }
          billingAddress {
            address1
            address2
            city
            state
            postalCode
            verified
          }
          rentersInsuranceId
        }
        property {
          address {
            address1
            address2
            city
            state
            postalCode
            verified
          }
        }
        schemaName
        stepName
        returningProspect
      }
      ... on Problem {
        message
      }
    }
  }
`);

export const saveBuyFlowMutation = graphql(`
  mutation RentersInsuranceUpsertBuyFlow($input: RentersInsuranceUpsertBuyFlowInput!) {
    rentersInsuranceUpsertBuyFlow(input: $input) {
      __typename
      ... on RentersInsuranceBuyFlow {
        stepName
      }
      ... on Problem {
        message
      }
    }
  }
`);

export const deleteBuyFlowMutation = graphql(`
  mutation DeleteRentersInsuranceBuyFlow($input: DeleteRentersInsuranceBuyFlowInput!) {
    deleteRentersInsuranceBuyFlow(input: $input) {
      __typename
      ... on Problem {
        message
      }
      ... on RentersInsuranceBuyFlow {
        schemaName
        stepName
      }
    }
  }
`);

export type SavedBuyFlow = Extract<
  ResultOf<typeof buyFlowQuery>['rentersInsuranceBuyFlow'],
  { __typename: 'RentersInsuranceBuyFlow' }
>;

/** What a resident has entered, as the server takes it. */
export type Answers = VariablesOf<typeof saveBuyFlowMutation>['input']['buyFlow'];

/**
 * Picks each field by name, because the server refuses all others, such as type names or the keys of list
 * rows.
 */
export const toAnswers = (
  { policy, policyholder, property, schemaName }: BuyFlowFormValues,
  stepName: BuyFlowStepName,
): Answers => ({
  policy: {
    effectiveDate: policy.effectiveDate,
    coverageList: policy.coverageList.map(({ name, amount, type }) => ({ name, amount, type })),
    paymentPlan: policy.paymentPlan,
  },
  policyholder: {
    firstName: policyholder.firstName,
    lastName: policyholder.lastName,
    phoneNumber: policyholder.phoneNumber,
    emailAddress: policyholder.emailAddress,
    roommates: policyholder.roommates?.map((roommate) => ({
      firstName: roommate.firstName,
      lastName: roommate.lastName,
      includedInPolicy: roommate.includedInPolicy,
      rentersInsuranceId: roommate.rentersInsuranceId,
      tenantId: roommate.tenantId,
    })),
    billingAddress: toAddress(policyholder.billingAddress),
    rentersInsuranceId: policyholder.rentersInsuranceId,
  },
  property: { address: toAddress(property.address) },
  schemaName,
  stepName,
});

export const toAddress = (address?: InsuredAddress | null) =>
  address && {
    address1: address.address1,
    address2: address.address2,
    city: address.city,
    state: address.state,
    postalCode: address.postalCode,
    verified: address.verified,
  };
