import { get, useFormState, type FieldPath } from 'react-hook-form';
import type { BuyFlowFormValues } from '../form-schemas';
import { useBuyFlowForm } from './buy-flow-form';

/** Whether something is known to be wrong with one of these. A field is checked when it is left. */
export function useFieldsAreInvalid(names: FieldPath<BuyFlowFormValues>[]): boolean {
  const { errors } = useFormState({ control: useBuyFlowForm().control });
  return names.some((name) => get(errors, name) !== undefined);
}
