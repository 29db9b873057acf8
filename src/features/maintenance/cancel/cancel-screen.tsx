import { Button, Text, TextField } from 'design-system';
import { useRouter } from 'expo-router';
import { FormProvider } from 'react-hook-form';
import { useTranslation } from 'react-i18next';
import { StyleSheet } from 'react-native-unistyles';
import { z } from 'zod';
import { useField } from '@/shared/forms/use-field';
import { useForm } from '@/shared/forms/use-form';
import { useSaving } from '@/shared/forms/use-saving';
import { StillChecking } from '@/shared/outbox/still-checking';
import { Page } from '@/shared/page/page';
import { useRequestId } from '../use-request-id';
import { cancellationSending } from './cancellation';

/** Where residents say why a request isn't needed any more. */
export function CancelScreen() {
  const { t } = useTranslation('maintenance', { keyPrefix: 'maintenanceRequestCancel' });
  const { t: tCommon } = useTranslation('common');
  const router = useRouter();
  const id = useRequestId();
  const form = useForm({
    schema: z.object({ reason: z.string().min(1).max(950) }),
    defaultValues: { reason: '' },
    mode: 'onChange',
  });
  const { submit, isSending, isInDoubt } = useSaving(form, cancellationSending, {
    subject: id,
    contentOf: (typed) => ({ maintenanceRequestId: id, ...typed }),
    valuesOf: (cancellation) => ({ reason: cancellation.reason }),
    onSaved: () => router.dismissTo({ pathname: '/maintenance/[id]/overview', params: { id } }),
  });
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
            onPress={submit}
          />
        ),
      }}
    >
      <Page.ContextScrollView enabled contentContainerStyle={styles.content}>
        <FormProvider {...form}>
          <Text type="body-large">{t('description')}</Text>
          {/* A field that can't be used can't get the focus either, which shows what is missing. */}
          <ReasonField isDisabled={isSending && form.formState.isValid} />
        </FormProvider>
        <StillChecking isInDoubt={isInDoubt} />
      </Page.ContextScrollView>
    </Page>
  );
}

function ReasonField({ isDisabled }: { isDisabled: boolean }) {
  const { t } = useTranslation('maintenance', { keyPrefix: 'maintenanceRequestCancel' });
  const { ref, value, change, isInvalid } = useField<string>({ name: 'reason' });
  return (
    <TextField
      {...{ value, isInvalid, isDisabled }}
      ref={ref}
      label={t('textFieldLabel')}
      aria-label={t('textFieldLabel')}
      trackingId="cancelation-reason"
      multiline
      autoGrow={false}
      supportingText={t('maxCharacters')}
      onChangeText={change}
      style={styles.reason}
    />
  );
}

const styles = StyleSheet.create((theme) => ({
  content: { gap: theme.spacing.lg },
  reason: { height: 200 },
}));
