import type { FieldPath, FieldValues, UseFormReturn } from 'react-hook-form';
import type { HostInstance } from 'react-native';

type ShownField = { element: HostInstance; reveal: () => void };

/** The fields that each form shows now, by name. */
const fieldsOf = new WeakMap<object, Map<string, ShownField>>();

export const addShownField = (control: object, name: string, field: ShownField) => {
  const fields = fieldsOf.get(control) ?? new Map<string, ShownField>();
  fieldsOf.set(control, fields.set(name, field));
  return () => {
    if (fields.get(name) === field) fields.delete(name);
  };
};

/** Brings the uppermost field with a fault into sight and gives it the focus. */
export const showFirstInvalidField = <Values extends FieldValues, Output>(
  form: UseFormReturn<Values, unknown, Output>,
) => {
  const [first] = [...(fieldsOf.get(form.control) ?? [])]
    .filter(([name]) => form.getFieldState(name as FieldPath<Values>).invalid)
    .map(([_name, field]) => field)
    .sort((one, other) => (isBefore(one.element, other.element) ? -1 : 1));
  first?.reveal();
};

const FOLLOWING = 4; // Node.DOCUMENT_POSITION_FOLLOWING, which a phone doesn't name.

const isBefore = (one: HostInstance, other: HostInstance) =>
  // Unit tests lay nothing out: there the field that was drawn first counts as the upper one.
  ((one.compareDocumentPosition?.(other) ?? FOLLOWING) & FOLLOWING) !== 0;
