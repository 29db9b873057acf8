import { useRouter, type Href } from 'expo-router';
import { useCallback, useRef, useState } from 'react';
import { useWatch, type DefaultValues, type FieldValues } from 'react-hook-form';
import type { ZodType } from 'zod';
import { useForm } from '@/shared/forms/use-form';
import { useSubmit } from '@/shared/forms/use-submit';
import { useFocusEffect } from '@/shared/navigation/use-focus-effect';
import { routeOf, type WizardStepName } from '../flow/steps';

/** Closes a modal and hands over what was entered. Called again, it does nothing. */
export function useReturnTo(route: Href) {
  const router = useRouter();
  const hasReturned = useRef(false);
  return useCallback(
    (takeAlong: () => void) => {
      if (hasReturned.current) return;
      hasReturned.current = true;
      takeAlong();
      router.dismissTo(route);
    },
    [router, route],
  );
}

export const useReturnToStep = (step: WizardStepName) => useReturnTo(routeOf(step));

type ModalForm<Values extends FieldValues, Output> = {
  getSchema: () => ZodType<Output, Values>;
  defaultValues: DefaultValues<NoInfer<Values>>;
  /** The first values may be invalid: then the form says so as soon as it opens. */
  isCheckedAtOnce?: boolean;
  save: (values: Output) => Promise<void> | void;
};

/** The form of a modal. Nothing of it reaches the purchase before "Save". */
export function useModalForm<Values extends FieldValues, Output>({
  getSchema,
  defaultValues,
  isCheckedAtOnce = false,
  save,
}: ModalForm<Values, Output>) {
  const [schema] = useState(getSchema);
  const form = useForm<Values, Output>({ schema, defaultValues });
  const { submit, isSending } = useSubmit(form, save);
  // The form itself validates a field only when it is left, and "Save" has to react earlier.
  const isValid = schema.safeParse(useWatch({ control: form.control })).success;

  const { trigger } = form;
  useFocusEffect(() => {
    if (isCheckedAtOnce) void trigger();
  }, [isCheckedAtOnce, trigger]);
  return { form, onSave: submit, saveDisabled: !isValid || isSending };
}
