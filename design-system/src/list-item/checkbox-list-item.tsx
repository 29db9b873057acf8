import { UntrackedListItemV2, type ListItemProps } from './list-item';
import { withTracking } from '../tracking/with-tracking';

export type CheckboxListItemProps = Omit<ListItemProps, 'onPress' | 'trailingElement'> & {
  isChecked: boolean;
  onChange?: (isChecked: boolean) => void;
};

const UntrackedCheckboxListItem = ({ isChecked, onChange, ...rest }: CheckboxListItemProps) => (
  <UntrackedListItemV2
    role="checkbox"
    aria-checked={isChecked}
    {...rest}
    onPress={() => onChange?.(!isChecked)}
    trailingElement={isChecked ? 'checkbox-marked' : 'checkbox-blank-outline'}
  />
);

/** A row that is ticked and unticked. */
export const CheckboxListItem = withTracking(UntrackedCheckboxListItem, {
  componentName: 'CheckboxListItem',
  propsToTrack: { isChecked: 'isChecked' },
  handlersToTrack: { onChange: 'press' },
});
