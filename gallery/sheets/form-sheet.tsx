/*
 * Shows the long form in a sheet and closes it with the received values as its answer. While a
 * submit is under way, the sheet can't be closed and Save is disabled.
 */
import { ActionSheet, ButtonFooter, type SheetProps } from 'design-system';
import { useEffect } from 'react';
import { FormFailure } from '@/shared/forms/form-failure';
import { LongFormFields } from '../long-form/long-form-fields';
import { useLongForm } from '../long-form/use-long-form';
import type { FormSheetName } from './sheets';

export const FormSheet = ({ hide }: SheetProps<typeof FormSheetName>) => {
  const { form, submit, isSending, failure, received } = useLongForm();
  useEffect(() => {
    // Nothing is received until a submit succeeds, so a failed one leaves the sheet open with its
    // message.
    if (received) void hide(received);
  }, [hide, received]);
  return (
    <ActionSheet
      aria-label="Move in"
      closable={!isSending}
      footer={
        <ButtonFooter>
          <ButtonFooter.Button text="Save" isDisabled={isSending} onPress={submit} />
          <ButtonFooter.Button type="text" text="Reset" onPress={() => form.reset()} />
        </ButtonFooter>
      }
    >
      <FormFailure text={failure} />
      <LongFormFields form={form} behind="containerLowest" />
    </ActionSheet>
  );
};
