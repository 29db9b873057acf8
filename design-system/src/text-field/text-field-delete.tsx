import { useTranslation } from 'react-i18next';
import { withTracking } from '../tracking/with-tracking';
import type { OutlinedFieldProps } from './field-props';
import { UntrackedOutlinedTextField } from './outlined-text-field';
import { textFieldHandlersToTrack, textFieldPropsToTrack } from './text-field-tracking';

const UntrackedTextFieldDelete = (props: Omit<OutlinedFieldProps, 'trailingIcon'>) => {
  const { t } = useTranslation('designSystem');
  const clear = {
    icon: 'close-circle',
    'aria-label': t('textInput.clearAffordanceAriaLabel'),
    onPress: () => props.onChangeText?.(''),
  } as const;
  return <UntrackedOutlinedTextField {...props} trailingIcon={props.value ? clear : undefined} />;
};

/** An outlined field with a button that empties it. */
export const TextFieldDelete = withTracking(UntrackedTextFieldDelete, {
  componentName: 'TextFieldDelete',
  propsToTrack: textFieldPropsToTrack,
  handlersToTrack: textFieldHandlersToTrack,
});
