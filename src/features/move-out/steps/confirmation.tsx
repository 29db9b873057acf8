import { ListItemV2, Text } from 'design-system';
import { randomUUID } from 'expo-crypto';
import { useState } from 'react';
import { useFormContext } from 'react-hook-form';
import { useTranslation } from 'react-i18next';
import { View } from 'react-native';
import { StyleSheet } from 'react-native-unistyles';
import { FormFailure } from '@/shared/forms/form-failure';
import { fullAddress } from '@/shared/localization/address-formatters';
import { longDateFormatter } from '@/shared/localization/date-formatters';
import { useFormatter } from '@/shared/localization/use-formatter';
import { Datadog } from '@/shared/monitoring/datadog';
import { endOf, mayHaveArrived } from '@/shared/outbox/parcels';
import { StillChecking } from '@/shared/outbox/still-checking';
import { useSendOnce } from '@/shared/outbox/use-send-once';
import { useUserInfo } from '@/shared/session/session-hooks';
import { pageStyles } from '@/shared/page/page-styles';
import type { MoveOutForm } from '../move-out-form-schema';
import { noticeSending, writeNotice } from '../move-out-notice';
import { useMoveOutRouter } from '../move-out-router-context';
import { PageHeader } from '../page-header';
import { usePreventBack } from '../use-prevent-back';
import { useValidator } from '../use-validator';

/** The notice as it will be sent, and the way to send it. */
export function Confirmation() {
  const { t } = useTranslation('contact', { keyPrefix: 'moveOut.confirmation' });
  const formatDate = useFormatter(longDateFormatter);
  const formatAddress = useFormatter(fullAddress);
  const emailAddress = useUserInfo()?.email;
  const { pmInitiated } = useMoveOutRouter().context;
  const { getValues } = useFormContext<MoveOutForm>();
  const [{ answers, moveOutNotice }] = useState(() => ({
    answers: getValues(),
    moveOutNotice: writeNotice(getValues(), { hasDetails: !pmInitiated }),
  }));
  const { preventBack } = usePreventBack();
  const { send, isInDoubt, failure, parcels } = useSendOnce(noticeSending);
  // Also when the server has refused a later one.
  const isEarlierOpen = parcels.some(mayHaveArrived);

  useValidator(async () => {
    const id = randomUUID();
    if (!send(moveOutNotice, id)) return false;
    const end = await preventBack(() => endOf(id));
    if (end?.status === 'arrived') return true;
    Datadog.logError('move-out/Confirmation: Unexpected Error State', { error: end?.error });
    return false;
  });

  const { moveOutReason, forwardingAddress } = moveOutNotice;
  const last4 = moveOutNotice.sdrBankAccountId && answers.sdrBankAccountLast4;
  return (
    <>
      <PageHeader title={t('title')} />
      <View style={pageStyles.rows}>
        {moveOutReason && (
          <>
            <ListItemV2
              layoutVariant="stacked-single-line"
              title={t('moveOutDate')}
              body={formatDate(answers.moveOutDate)}
              trackingId="move-out-date-header"
            />
            <ListItemV2
              layoutVariant="stacked-multi-line"
              title={t('moveOutReason')}
              body={moveOutReason}
              trackingId="move-out-reason-header"
            />
          </>
        )}
        {forwardingAddress && (
          <ListItemV2
            layoutVariant="stacked-single-line"
            title={t('forwardingAddress')}
            body={formatAddress(forwardingAddress)}
            bodyNumberOfLines={0}
            trackingId="move-out-forwarding-address-header"
          />
        )}
        {last4 && (
          <ListItemV2
            layoutVariant="stacked-single-line"
            title={t('securityDepositReturn')}
            body={t('directDepositAccount', { last4 })}
            bodyNumberOfLines={0}
            trackingId="move-out-security-deposit-return-header"
          />
        )}
      </View>
      <View style={styles.notes}>
        {emailAddress && <Text type="body-small">{t('confirmationSent', { emailAddress })}</Text>}
        {last4 && <Text type="body-small">{t('bankAccountAuthorizationConfirmation')}</Text>}
        <StillChecking isInDoubt={isInDoubt} />
        <FormFailure text={failure && t(isEarlierOpen ? 'mayHaveArrived' : 'error')} />
      </View>
    </>
  );
}

const styles = StyleSheet.create((theme) => ({
  notes: { gap: theme.spacing.md },
}));
