/*
 * Holds the GraphQL operations for the purchase that the server keeps, and turns the form's values
 * into the input for saving. The types come from the operations themselves, so a changed selection
 * changes `SavedBuyFlow` and a changed input changes `Answers`. `toAnswers` has to meet two types
 * at once: `Answers` for what the server takes, and `Kept` for what the form holds.
 */
import type { ResultOf, VariablesOf } from 'gql.tada';
import { graphql } from '@/shared/api/graphql';
import type { Money } from '@/shared/money/money';
import { personFields, type BuyFlowFormValues, type InsuredAddress } from '../form-schemas';
import type { BuyFlowStepName } from '../purchase-names';

/**
 * A field that `toAnswers` sends must also be selected here, or it is missing when the purchase is
 * opened again.
 */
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
    }
  }
`);

/**
 * `NonexistentBuyFlowProblem` counts as deleted in `sendDeletion`, so a deletion whose answer was
 * lost can be sent again.
 */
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

/** All of it has to be sent and read again, or a resident who comes back has lost an answer. */
export type Kept = AllOf<Omit<BuyFlowFormValues, 'isReturningProspect' | 'scrubResult'>>;

/**
 * Asks only that each key is there, since `Answers` already checks the values. The mapping over
 * `keyof` with `& string` doesn't carry over optional marks, so a form field `note?: string`
 * becomes the required key `note: unknown`, and leaving it out of `toAnswers` fails to compile.
 * Objects and lists may still be null or undefined as a whole.
 */
type AllOf<Value> =
  NonNullable<Value> extends Money | string | number | boolean
    ? unknown
    : NonNullable<Value> extends readonly (infer Item)[]
      ? readonly AllOf<Item>[] | null | undefined
      : | { [Name in keyof NonNullable<Value> & string]: AllOf<NonNullable<Value>[Name]> }
        | null
        | undefined;

/** The server refuses fields that it doesn't ask for, such as type names or the keys of list rows. */
const pick = <Item extends object, Name extends keyof Item & string>(
  item: Item,
  ...names: Name[]
) =>
  Object.fromEntries(names.map((name) => [name, item[name]])) as {
    /**
     * `fromEntries` loses the names, so the cast states them again. A name that the item lacks
     * still becomes a key, with undefined as its value.
     */
    [Each in Name]: Item[Each];
  };

export const toAnswers = (
  { policy, policyholder, property, schemaName }: BuyFlowFormValues,
  stepName: BuyFlowStepName,
): Answers =>
  ({
    policy: {
      ...pick(policy, 'effectiveDate', 'paymentPlan'),
      coverageList: policy.coverageList.map((coverage) => pick(coverage, 'name', 'amount', 'type')),
    },
    policyholder: {
      ...pick(policyholder, ...personFields, 'rentersInsuranceId'),
      roommates: policyholder.roommates?.map((roommate) => ({
        ...pick(roommate, 'firstName', 'lastName', 'includedInPolicy'),
        ...pick(roommate, 'rentersInsuranceId', 'tenantId'),
      })),
      billingAddress: toAddress(policyholder.billingAddress),
    },
    property: { address: toAddress(property.address) },
    schemaName,
    stepName,
  }) satisfies Kept;

/**
 * Null and undefined pass through as they are, so an absent address doesn't become an object of
 * undefined fields.
 */
export const toAddress = (address?: InsuredAddress | null) =>
  address && pick(address, 'address1', 'address2', 'city', 'state', 'postalCode', 'verified');
