import { Button, Text, TextField } from 'design-system';
import { useRouter } from 'expo-router';
import { useRef, useState, type ComponentRef } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet } from 'react-native-unistyles';
import { FormFailure } from '@/shared/forms/form-failure';
import { StillChecking } from '@/shared/outbox/still-checking';
import { useSendOnce } from '@/shared/outbox/use-send-once';
import { Page } from '@/shared/page/page';
import { useRequestId } from '../use-request-id';
import { cancellationSending } from './cancellation';
import { keepReason, readReason } from './kept-reason';

const LONGEST_REASON = 950;
const isMissing = (text: string) => text.trim() === '';
const textFieldIsInvalid = (text: string) => isMissing(text) || text.length > LONGEST_REASON;

/** Where residents say why a request isn't needed any more. */
export function CancelScreen() {
  const { t } = useTranslation('maintenance', { keyPrefix: 'maintenanceRequestCancel' });
  const { t: tCommon } = useTranslation('common');
  const router = useRouter();
  const id = useRequestId();
  const [reason, setReason] = useState(() => readReason(id));
  const [isInvalid, setIsInvalid] = useState(false);
  const field = useRef<ComponentRef<typeof TextField>>(null);

  const handleClose = () => {
    keepReason(id, '');
    router.dismissTo({ pathname: '/maintenance/[id]/overview', params: { id } });
  };
  const { send, isSending, isInDoubt, failure, mayHaveArrived } = useSendOnce(cancellationSending, {
    subject: id,
    onArrived: handleClose,
  });

  const handleTextChange = (text: string) => {
    setIsInvalid(textFieldIsInvalid(text));
    setReason(text);
    keepReason(id, text);
  };
  const handleSubmit = () => {
    setIsInvalid(textFieldIsInvalid(reason));
    // The focus also leads residents to the field who can't see that it is red.
    if (textFieldIsInvalid(reason)) field.current?.focus();
    else send({ maintenanceRequestId: id, reason });
  };

  return (
    <Page
      isModal
      testID="maintenance-cancel-screen"
      header={{
        title: t('modalTitle'),
        dismissType: 'icon',
        dismissText: tCommon('close'),
        HeaderRight: (
          <Button
            type="text"
            text={t('buttonLabel')}
            trackingId="submit-cancel-maintenance-request"
            maxFontSizeMultiplier={1}
            isDisabled={isSending}
            onPress={handleSubmit}
          />
        ),
      }}
    >
      <Page.ContextScrollView enabled contentContainerStyle={styles.content}>
        <FormFailure text={failure && t(mayHaveArrived ? 'mayHaveArrived' : 'failed')} />
        <Text type="body-large">{t('description')}</Text>
        <TextField
          ref={field}
          label={t('textFieldLabel')}
          aria-label={t('textFieldLabel')}
          trackingId="cancelation-reason"
          multiline
          autoGrow={false}
          supportingText={t(isInvalid && isMissing(reason) ? 'reasonNeeded' : 'maxCharacters')}
          value={reason}
          isInvalid={isInvalid}
          isDisabled={isSending}
          onChangeText={handleTextChange}
          style={styles.reason}
        />
        <StillChecking isInDoubt={isInDoubt} />
      </Page.ContextScrollView>
    </Page>
  );
}

const styles = StyleSheet.create((theme) => ({
  content: { gap: theme.spacing.lg },
  reason: { height: 200 },
}));
