import { useEffect, useEffectEvent, useRef } from 'react';
import {
  useForm as useLibraryForm,
  type FieldValues,
  type UseFormProps,
  type UseFormReturn,
} from 'react-hook-form';
import type { ZodType } from 'zod';
import { schemaResolver } from './schema-resolver';

type FormProps<Values extends FieldValues, Output> = Omit<
  UseFormProps<NoInfer<Values>, unknown, Output>,
  'resolver' | 'shouldFocusError' | 'values' | 'resetOptions'
> & {
  /** What the form holds, with the texts that say what is wrong with it. */
  schema: ZodType<Output, Values>;
  /**
   * What the server has, once it is there, and whenever it is another. It fills the form, but never
   * replaces what somebody has typed meanwhile.
   */
  loaded?: NoInfer<Values>;
};

/**
 * The state of a form. A field is checked when it is left, all of them when the form is sent. To follow a
 * value, take `useWatch`: `form.watch` doesn't draw again what the compiler remembers.
 */
export const useForm = <Values extends FieldValues, Output = Values>({
  schema,
  loaded,
  ...props
}: FormProps<Values, Output>): UseFormReturn<Values, unknown, Output> => {
  const form = useLibraryForm<Values, unknown, Output>({
    mode: 'onBlur',
    ...props,
    resolver: schemaResolver(schema),
    // The library takes the field that was drawn first, which needn't be the uppermost.
    shouldFocusError: false,
  });

  const content = JSON.stringify(loaded);
  const filled = useRef<string>(undefined);
  const fill = useEffectEvent(() => {
    // Of a screen that was hidden, effects run anew: what is wrong with its fields must stay.
    if (!loaded || filled.current === content) return;
    filled.current = content;
    form.reset(loaded, { keepDirtyValues: true });
  });
  useEffect(() => fill(), [content]);

  return form;
};
