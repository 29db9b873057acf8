import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import type { FieldPath, FieldValues, UseFormReturn } from 'react-hook-form';
import { ProblemError } from '@/shared/api/read-answer';
import { useSingleRun } from '@/shared/hooks/use-single-run';
import { Datadog } from '@/shared/monitoring/datadog';
import { showFirstInvalidField } from './first-invalid-field';

/** What `useSendOnce` gives: the way to the server. */
type SendOnce<Output> = {
  send: (values: Output) => unknown;
  isSending: boolean;
  failure?: Error;
  mayHaveArrived?: boolean;
};

/** For what stays on the phone, or takes several steps. It gives the text that says what failed. */
type Take<Output> = (values: Output) => Promise<string | undefined | void> | void;

type Options = {
  /** Says that it failed where the server doesn't say why. */
  failureText?: string;
};

/**
 * "Save" and "Send": checks the form, leads to the first fault, and hands on what it holds, once, however
 * often it is pressed. Whatever comes of it, the form keeps what was typed.
 */
export const useSubmit = <Values extends FieldValues, Output>(
  form: UseFormReturn<Values, unknown, Output>,
  target: SendOnce<Output> | Take<Output>,
  { failureText }: Options = {},
) => {
  const { t } = useTranslation('common', { keyPrefix: 'forms' });
  const [ownFailure, setOwnFailure] = useState<string>();
  const [dismissed, setDismissed] = useState<Error>();
  const way = typeof target === 'function' ? undefined : target;
  const unexplained = way?.mayHaveArrived
    ? t('mayHaveArrived')
    : (failureText ?? t('sendingFailed'));

  const take = async (values: Output) => {
    setOwnFailure(undefined);
    if (typeof target !== 'function') return void target.send(values);
    try {
      setOwnFailure((await target(values)) || undefined);
    } catch (error) {
      Datadog.addError(error, { context: 'form' });
      setOwnFailure(unexplained);
    }
  };
  const { run, isRunning } = useSingleRun(async () => {
    let isValid = true;
    await form.handleSubmit(take, () => void (isValid = false))();
    if (!isValid) showFirstInvalidField(form);
  });

  const failure = way?.failure === dismissed ? undefined : way?.failure;
  const reason = failure instanceof ProblemError ? failure.problem.message : undefined;
  return {
    submit: () => void run(),
    isSending: isRunning || (way?.isSending ?? false),
    /** For a `FormFailure`. */
    failure: ownFailure ?? (failure && (reason || unexplained)),
    dismissFailure: () => {
      setOwnFailure(undefined);
      setDismissed(way?.failure);
    },
  };
};

/** "Next": checks the fields of one step, or all, and leads to the first fault. */
export const checkFields = async <Values extends FieldValues, Output>(
  form: UseFormReturn<Values, unknown, Output>,
  names?: FieldPath<Values> | FieldPath<Values>[],
) => {
  const isValid = await form.trigger(names);
  if (!isValid) showFirstInvalidField(form);
  return isValid;
};
