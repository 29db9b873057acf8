import type { ComponentProps } from 'react';
import { FormTextField } from '@/shared/forms/form-fields';

/** A field of an editor. The blank keeps the line in which a fault is told, so that nothing jumps. */
export const EditorField = (props: ComponentProps<typeof FormTextField>) => (
  <FormTextField supportingText=" " {...props} />
);
