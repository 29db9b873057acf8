import { RadioGroup, RadioItem, Text } from 'design-system';
import { useRef, useState } from 'react';
import { useFormContext } from 'react-hook-form';
import { useTranslation } from 'react-i18next';
import { graphql } from '@/shared/api/graphql';
import { ProblemError } from '@/shared/api/read-answer';
import { useAnswer } from '@/shared/api/use-answer';
import { useIsAwaited } from '@/shared/hooks/use-is-awaited';
import { useWhen } from '@/shared/hooks/use-when';
import { Datadog } from '@/shared/monitoring/datadog';
import { LoadingPart } from '@/shared/page/loading-spinner';
import type { MoveOutForm } from '../move-out-form-schema';
import { PageHeader } from '../page-header';
import { useValidator } from '../use-validator';
import { NewBankAccount, type NewBankAccountHandle } from './new-bank-account';

const SecurtyDepositReturnQuery = graphql(`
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

type SavedAccount = { id: string; accountNumberLast4: string };

/** How the security deposit comes back. Without the saved account, the other ways are still there. */
export function SecurityDepositReturn() {
  const { t } = useTranslation('contact', { keyPrefix: 'moveOut.securityDepositRefund' });
  const { data, failure, isLoading } = useAnswer({
    query: SecurtyDepositReturnQuery,
    variables: {},
    // The account may have left the wallet since it was last asked for.
    requestPolicy: 'network-only',
    orThrow: false,
  });
  const isAwaited = useIsAwaited(isLoading);
  useWhen(failure instanceof ProblemError && failure.problem, (context) =>
    Datadog.logError('move-out/SecurityDepositReturn: BankAccountPaymentMethodType Problem', {
      context,
    }),
  );
  return (
    <>
      <PageHeader title={t('title')} description={t('description')} />
      {isAwaited ? (
        <Loading />
      ) : (
        <ReturnMethods savedAccount={data?.sdrEligiblePaymentMethod ?? undefined} />
      )}
    </>
  );
}

function Loading() {
  // Without this, the footer's buttons would stay disabled, and nobody could go back while it loads.
  useValidator(async () => false);
  return <LoadingPart />;
}

const SecurityDepositReturnMethod = {
  SavedBankAccount: 'SAVED_BANK_ACCOUNT',
  NewBankAccount: 'NEW_BANK_ACCOUNT',
  PaperCheck: 'PAPER_CHECK',
} as const;

function ReturnMethods({ savedAccount }: { savedAccount?: SavedAccount }) {
  const { t } = useTranslation('contact', { keyPrefix: 'moveOut.securityDepositRefund' });
  const {
    SavedBankAccount,
    NewBankAccount: AnotherBankAccount,
    PaperCheck,
  } = SecurityDepositReturnMethod;
  const { getValues, setValue } = useFormContext<MoveOutForm>();
  const newBankAccount = useRef<NewBankAccountHandle>(null);
  // Chosen once: when the saved account loads later, the resident's choice stays.
  const [method, setMethod] = useState<string>(() => {
    const chosen = getValues('sdrMethod');
    // The saved account may have left the wallet since.
    if (chosen && chosen !== SavedBankAccount) return chosen;
    return savedAccount ? SavedBankAccount : AnotherBankAccount;
  });
  const choose = (next: string) => {
    setMethod(next);
    setValue('sdrMethod', next);
  };

  useValidator(async () => {
    setValue('sdrMethod', method);
    if (method === AnotherBankAccount) return (await newBankAccount.current?.onSubmit()) ?? false;
    const account = method === SavedBankAccount ? savedAccount : undefined;
    setValue('sdrBankAccountId', account?.id ?? '');
    setValue('sdrBankAccountLast4', account?.accountNumberLast4 ?? '');
    setValue('isSdrBankAccountNew', false);
    return method === PaperCheck || account !== undefined;
  });

  return (
    <>
      <RadioGroup value={method} onChange={choose} aria-label={t('description')}>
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
