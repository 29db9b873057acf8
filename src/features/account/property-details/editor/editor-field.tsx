import type { ComponentProps } from 'react';
import type { FieldValues } from 'react-hook-form';
import { FormTextField } from '@/shared/forms/form-fields';

/** A field of an editor. The blank keeps the line in which a fault is told, so that nothing jumps. */
export const EditorField = <Values extends FieldValues>(
  props: ComponentProps<typeof FormTextField<Values>>,
) => <FormTextField supportingText=" " {...props} />;
