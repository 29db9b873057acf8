import type { Client } from '@urql/core';
import { graphql } from '@/shared/api/graphql';
import { readAnswer } from '@/shared/api/read-answer';
import { encryptWithPublicKey } from '@/shared/platform/encrypt-with-public-key';
import { hideInReports } from '@/shared/platform/private-texts';
import type { NewBankAccountValues } from '../move-out-form-schema';

const createBankAccountMutation = graphql(`
  mutation CreateBankAccount($input: CreateBankAccountPaymentMethodInput!) {
    createBankAccountPaymentMethod(input: $input) {
      __typename
      ... on BankAccountPaymentMethodType {
        id
        accountNumberLast4
      }
      ... on Problem {
        message
      }
    }
  }
`);

/**
 * Gives the account that the server has made of it, for one use, or the reason why there is none. The
 * account's number leaves the phone only encrypted.
 */
export async function createBankAccount(
  client: Client,
  residencyId: string,
  publicKey: string,
  account: NewBankAccountValues,
) {
  const { accountNumber, accountNumberConfirmation: _again, ownershipType, ...others } = account;
  const { firstName, lastName, companyName, ...details } = others;
  // The server's refusal may quote it, and what goes out encrypted isn't hidden by itself.
  hideInReports(accountNumber);
  const encryptedAccountNumber = await encryptWithPublicKey(publicKey, accountNumber);
  const input = {
    residencyId,
    ...details,
    encryptedAccountNumber,
    accountNumberLast4: accountNumber.slice(-4),
    oneTimeUse: true,
    ...(ownershipType === 'Personal' ? { firstName, lastName } : { companyName }),
  };
  const { data, error } = await client.mutation(createBankAccountMutation, { input }).toPromise();
  return readAnswer(
    { error },
    data?.createBankAccountPaymentMethod,
    'BankAccountPaymentMethodType',
  );
}
