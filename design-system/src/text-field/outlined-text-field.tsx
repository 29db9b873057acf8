import { withTracking } from '../tracking/with-tracking';
import { FieldInput } from './field-input';
import type { OutlinedFieldProps } from './field-props';
import { textFieldHandlersToTrack, textFieldPropsToTrack } from './text-field-tracking';

export const UntrackedOutlinedTextField = (props: OutlinedFieldProps) => (
  <FieldInput {...props} variant="outlined" />
);

/** A text input with an outline, onto which its label rises. */
export const OutlinedTextField = withTracking(UntrackedOutlinedTextField, {
  componentName: 'OutlinedTextField',
  propsToTrack: textFieldPropsToTrack,
  handlersToTrack: textFieldHandlersToTrack,
});
