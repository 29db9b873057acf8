import { startOfDay } from 'date-fns/startOfDay';
import { useState } from 'react';
import { useFormContext } from 'react-hook-form';
import { useTranslation } from 'react-i18next';
import { View } from 'react-native';
import { StyleSheet } from 'react-native-unistyles';
import { FormDatePicker, FormTextField } from '@/shared/forms/form-fields';
import { checkFields } from '@/shared/forms/use-submit';
import type { MoveOutForm } from '../move-out-form-schema';
import { useMoveOutRouter } from '../move-out-router-context';
import { PageHeader } from '../page-header';
import { useValidator } from '../use-validator';

/** When the resident wants to move out, and why. */
export function MoveOutDetails() {
  const { t } = useTranslation('contact', { keyPrefix: 'moveOut.details' });
  const { router } = useMoveOutRouter();
  const form = useFormContext<MoveOutForm>();
  const [today] = useState(() => startOfDay(new Date()));
  useValidator(() => checkFields(form, ['moveOutDate', 'moveOutReason']));
  return (
    <>
      <PageHeader title={t('title')} description={t('description')} />
      <View style={styles.fields}>
        <FormDatePicker
          control={form.control}
          name="moveOutDate"
          label={t('dateRequest')}
          supportingText={t('dateApproval')}
          minDate={today}
          trackingId="move-out-date"
          onSubmitEditing={() => form.setFocus('moveOutReason')}
        />
        <FormTextField
          control={form.control}
          name="moveOutReason"
          label={t('requestReason')}
          multiline
          autoGrow={false}
          returnKeyType="done"
          submitBehavior="blurAndSubmit"
          trackingId="move-out-reason"
          onSubmitEditing={() => router.send({ type: 'CONTINUE' })}
          style={styles.reason}
        />
      </View>
    </>
  );
}

const styles = StyleSheet.create((theme) => ({
  fields: { gap: theme.spacing.md },
  reason: { height: 160 },
}));
