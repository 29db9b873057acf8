import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import type { FieldErrors, FieldPath, FieldValues, UseFormReturn } from 'react-hook-form';
import { useSingleRun } from '@/shared/hooks/use-single-run';
import { Datadog } from '@/shared/monitoring/datadog';
import { revealFirstFault } from './shown-fields';

/**
 * "Save" and "Send": checks the form, leads to the first fault, and sends once, however often it is
 * pressed. `send` gives the text that says what failed, or nothing when the server has it. Whatever
 * happens, the form keeps what was typed.
 */
export const useSubmit = <Values extends FieldValues, Output>(
  form: UseFormReturn<Values, unknown, Output>,
  send: (values: Output) => Promise<string | undefined | void>,
) => {
  const { t } = useTranslation('common', { keyPrefix: 'forms' });
  const [failure, setFailure] = useState<string>();

  const sendOrSay = async (values: Output) => {
    try {
      setFailure((await send(values)) || undefined);
    } catch (error) {
      Datadog.addError(error, { context: 'form' });
      setFailure(t('sendingFailed'));
    }
  };
  const { run, isRunning } = useSingleRun(async () => {
    let faults: FieldErrors<Values> | undefined;
    await form.handleSubmit(sendOrSay, (errors) => void (faults = errors))();
    if (faults) revealFirstFault(form.control, faults);
  });

  return {
    submit: () => void run(),
    isSending: isRunning,
    /** For a `FormFailure`. */
    failure,
    dismissFailure: () => setFailure(undefined),
  };
};

/** "Next": checks the fields of one step, or all, and leads to the first fault. */
export const checkFields = async <Values extends FieldValues, Output>(
  form: UseFormReturn<Values, unknown, Output>,
  names?: FieldPath<Values> | FieldPath<Values>[],
) => {
  const isValid = await form.trigger(names);
  if (!isValid) revealFirstFault(form.control, form.control._formState.errors);
  return isValid;
};
