import { useScrollArea } from 'design-system';
import {
  useController,
  useFormContext,
  useWatch,
  type Control,
  type FieldPathByValue,
  type FieldValues,
} from 'react-hook-form';
import type { HostInstance } from 'react-native';
import { addShownField } from './first-invalid-field';

export type FieldOf<Values extends FieldValues, Value, Output = Values> = {
  name: FieldPathByValue<Values, Value>;
  /** Absent: the form of the `FormProvider` around the field. */
  control?: Control<Values, unknown, Output>;
};

/**
 * A field of a form, for whatever shows it: what it holds, what is wrong with it, and whom to tell. The
 * components of `form-fields` are made of this; take it where none of them fits.
 */
export const useField = <Value, Values extends FieldValues = FieldValues, Output = Values>({
  name,
  control: ownControl,
}: FieldOf<Values, Value, Output>) => {
  const form = useFormContext<Values, unknown, Output>();
  const control = ownControl ?? form.control;
  const { field, fieldState } = useController({ name, control });
  // The controller's own value falls back to the first one when a field is emptied.
  const value = useWatch({ control, name }) as Value;
  const { goTo } = useScrollArea();

  const ref = (element: HostInstance | null) => {
    if (!element) return;
    const reveal = () => goTo(element);
    field.ref({ focus: reveal });
    return addShownField(control, name, { element, reveal });
  };

  return {
    value,
    error: fieldState.error?.message,
    isInvalid: fieldState.invalid,
    /** While it is typed. */
    change: field.onChange as (value: Value) => void,
    /** The field was left: now it is checked. */
    leave: field.onBlur,
    /** For a value that is picked, not typed: it is checked at once, as nothing more is to come. */
    choose: (chosen: Value) => {
      field.onChange(chosen);
      field.onBlur();
    },
    /** The control that has the focus, or the group that it stands in. */
    ref,
  };
};
