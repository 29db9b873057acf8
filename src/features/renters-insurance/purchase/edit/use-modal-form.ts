import { useRouter, type Href } from 'expo-router';
import { useCallback, useRef, useState } from 'react';
import { useWatch, type DefaultValues, type FieldValues } from 'react-hook-form';
import type { ZodType } from 'zod';
import { useForm } from '@/shared/forms/use-form';
import { useSubmit } from '@/shared/forms/use-submit';
import { useFocusEffect } from '@/shared/navigation/use-focus-effect';
import { routeOf, type WizardStepName } from '../wizard/steps';

/** Leads from a modal back to its screen, with what it was opened for: once, however often it is asked. */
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
  /** What it begins with may be faulty: then it says so when it opens. */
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
  // The form's own word comes only when a field is left: "Save" would wait for that.
  const isValid = schema.safeParse(useWatch({ control: form.control })).success;

  const { trigger } = form;
  useFocusEffect(
    useCallback(() => {
      if (isCheckedAtOnce) void trigger();
    }, [isCheckedAtOnce, trigger]),
  );
  return { form, onSave: submit, saveDisabled: !isValid || isSending };
}
