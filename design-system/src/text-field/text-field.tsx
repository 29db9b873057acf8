import { withTracking } from '../tracking/with-tracking';
import type { FieldProps } from './field-props';
import { UntrackedOutlinedTextField } from './outlined-text-field';
import { textFieldHandlersToTrack, textFieldPropsToTrack } from './text-field-tracking';

const UntrackedTextField = (props: FieldProps) => <UntrackedOutlinedTextField {...props} />;

/** A filled text input, as for a search. */
export const TextField = withTracking(UntrackedTextField, {
  componentName: 'TextField',
  propsToTrack: textFieldPropsToTrack,
  handlersToTrack: textFieldHandlersToTrack,
});
