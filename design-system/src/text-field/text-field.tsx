import { withTracking } from '../tracking/with-tracking';
import { FieldInput } from './field-input';
import type { FieldProps } from './field-props';
import { textFieldHandlersToTrack, textFieldPropsToTrack } from './text-field-tracking';

const UntrackedTextField = (props: FieldProps) => <FieldInput {...props} variant="filled" />;

/** A filled text input, as for a search. */
export const TextField = withTracking(UntrackedTextField, {
  componentName: 'TextField',
  propsToTrack: textFieldPropsToTrack,
  handlersToTrack: textFieldHandlersToTrack,
});
