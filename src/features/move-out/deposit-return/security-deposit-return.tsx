import { RadioGroup, RadioItem, Text } from 'design-system';
import { useRef, useState } from 'react';
import { useFormContext } from 'react-hook-form';
import { useTranslation } from 'react-i18next';
import { graphql } from '@/shared/api/graphql';
import { ProblemError } from '@/shared/api/read-answer';
import { useAnswer } from '@/shared/api/use-answer';
import { useIsAwaited } from '@/shared/hooks/use-is-awaited';
import { Datadog } from '@/shared/monitoring/datadog';
import { LoadingPart } from '@/shared/page/loading-spinner';
import type { MoveOutForm } from '../move-out-form-schema';
import { PageHeader } from '../page-header';
import { useValidator } from '../use-validator';
import { NewBankAccount, type NewBankAccountHandle } from './new-bank-account';

export const SecurtyDepositReturnQuery = graphql(`
  query GetSdrEligiblePaymentMethod {
    sdrEligiblePaymentMethod {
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

const SecurityDepositReturnMethod = {
  SavedBankAccount: 'SAVED_BANK_ACCOUNT',
  NewBankAccount: 'NEW_BANK_ACCOUNT',
  PaperCheck: 'PAPER_CHECK',
} as const;

export function SecurityDepositReturn() {
  const { t } = useTranslation('contact', { keyPrefix: 'moveOut.securityDepositRefund' });
  const {
    SavedBankAccount,
    NewBankAccount: AnotherBankAccount,
    PaperCheck,
  } = SecurityDepositReturnMethod;
  // A failed request leaves the other ways: an error page would take all answers with it.
  const { data, failure, isLoading } = useAnswer({
    query: SecurtyDepositReturnQuery,
    variables: {},
    orThrow: false,
  });
  const savedAccount = data?.sdrEligiblePaymentMethod;
  const problem = failure instanceof ProblemError ? failure.problem : undefined;
  const isAwaited = useIsAwaited(isLoading);
  const { setValue } = useFormContext<MoveOutForm>();
  const newBankAccount = useRef<NewBankAccountHandle>(null);
  const [chosen, setChosen] = useState<string>();
  const method = chosen ?? (savedAccount || problem ? SavedBankAccount : AnotherBankAccount);

  useValidator(async () => {
    if (isAwaited) return false;
    if (method === AnotherBankAccount) return (await newBankAccount.current?.onSubmit()) ?? false;
    const account = method === SavedBankAccount ? savedAccount : undefined;
    if (method === SavedBankAccount && !account) {
      Datadog.logError('move-out/SecurityDepositReturn: BankAccountPaymentMethodType Problem', {
        context: problem,
      });
      return false;
    }
    setValue('sdrBankAccountId', account?.id ?? '');
    setValue('sdrBankAccountLast4', account?.accountNumberLast4 ?? '');
    setValue('isSdrBankAccountNew', false);
    return true;
  });

  const header = <PageHeader title={t('title')} description={t('description')} />;
  if (isAwaited) {
    return (
      <>
        {header}
        <LoadingPart />
      </>
    );
  }
  return (
    <>
      {header}
      <RadioGroup value={method} onChange={setChosen} aria-label={t('description')}>
        {savedAccount && (
          <RadioItem value={SavedBankAccount} trackingId="move-out-saved-bank-account-selection">
            <Method
              title={t('methods.savedBankAccount.title')}
              description={t('methods.savedBankAccount.description', {
                last4: savedAccount.accountNumberLast4,
              })}
            />
          </RadioItem>
        )}
        <RadioItem value={AnotherBankAccount} trackingId="move-out-new-bank-account-selection">
          <Method
            title={t('methods.newBankAccount.title')}
            description={t('methods.newBankAccount.description')}
          />
        </RadioItem>
        <RadioItem value={PaperCheck} trackingId="move-out-paper-check-selection">
          <Method
            title={t('methods.paperCheck.title')}
            description={t('methods.paperCheck.description')}
          />
        </RadioItem>
      </RadioGroup>
      {method === AnotherBankAccount && <NewBankAccount ref={newBankAccount} />}
      <Text type="body-small">{t('note')}</Text>
    </>
  );
}

const Method = ({ title, description }: { title: string; description: string }) => (
  <>
    {`${title}\n`}
    <Text type="body-medium" color="onSurfaceVariant">
      {description}
    </Text>
  </>
);
