import { useImperativeHandle, useState, type ComponentProps, type Ref } from 'react';
import { useFormContext } from 'react-hook-form';
import { useClient } from 'urql';
import { graphql } from '@/shared/api/graphql';
import { ProblemError } from '@/shared/api/read-answer';
import { checkFields } from '@/shared/forms/use-submit';
import { LoadingPart } from '@/shared/page/loading-spinner';
import { useResidencyId } from '@/shared/session/session-hooks';
import { useHomeAnswer } from '@/shared/session/use-home-answer';
import { ErrorMessage } from '../error-message';
import { MoveOutFormSchema, type MoveOutForm } from '../move-out-form-schema';
import { createBankAccount } from './create-bank-account';
import { NewBankAccountForm } from './new-bank-account-form';

export const PaymentSettingsQuery = graphql(`
  query getPaymentSettings($residencyId: ID!) {
    paymentSettings(residencyId: $residencyId) {
      __typename
      ... on PaymentSettings {
        publicEncryptionKey
      }
      ... on Problem {
        message
      }
    }
  }
`);

export type NewBankAccountHandle = { onSubmit: () => Promise<boolean> };

/** The account that the deposit goes to, where it isn't one that the resident has saved. */
export function NewBankAccount({ ref }: { ref: Ref<NewBankAccountHandle> }) {
  const form = useFormContext<MoveOutForm>();
  const client = useClient();
  const residencyId = useResidencyId();
  const { data, failure, isLoading } = useHomeAnswer(PaymentSettingsQuery, { orThrow: false });
  const publicKey = data?.paymentSettings?.publicEncryptionKey;
  const [fault, setFault] = useState<ComponentProps<typeof ErrorMessage>>();

  const handleSubmitNewBankAccount = async () => {
    setFault(undefined);
    // Without the key there are no fields yet that could be wrong.
    if (!publicKey || !(await checkFields(form, 'newBankAccount'))) return false;
    try {
      const account = MoveOutFormSchema.shape.newBankAccount.parse(
        form.getValues('newBankAccount'),
      );
      const reading = await createBankAccount(client, residencyId, publicKey, account);
      if (reading.is === 'payload') {
        form.setValue('sdrBankAccountId', reading.payload.id);
        form.setValue('sdrBankAccountLast4', reading.payload.accountNumberLast4);
        form.setValue('isSdrBankAccountNew', true);
        return true;
      }
      setFault(
        reading.is === 'problem'
          ? {
              message: 'move-out/NewBankAccount: BankAccountPaymentMethodType Problem',
              context: reading.problem,
            }
          : {
              message: 'move-out/NewBankAccount: Unexpected Error',
              error: reading.is === 'error' ? reading.error : undefined,
            },
      );
    } catch (error) {
      setFault({ message: 'move-out/NewBankAccount: Unexpected Error', error });
    }
    return false;
  };
  useImperativeHandle(ref, () => ({ onSubmit: handleSubmitNewBankAccount }));

  if (isLoading) return <LoadingPart />;
  if (!publicKey) {
    return (
      <ErrorMessage
        message={
          failure || data?.paymentSettings
            ? 'move-out/NewBankAccount: PaymentSettings Problems'
            : 'move-out/NewBankAccount: Impossible State'
        }
        context={failure instanceof ProblemError ? failure.problem : undefined}
      />
    );
  }
  return (
    <>
      <NewBankAccountForm />
      {fault && <ErrorMessage {...fault} />}
    </>
  );
}
