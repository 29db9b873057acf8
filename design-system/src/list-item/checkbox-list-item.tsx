import { View } from 'react-native';
import { CheckboxIndicator } from '../selection/checkbox-indicator';
import { withTracking } from '../tracking/with-tracking';
import { UntrackedListItemV2, type ListItemProps } from './list-item';

type CheckboxListItemProps = Omit<ListItemProps, 'onPress' | 'trailingElement'> & {
  isChecked: boolean;
  onChange?: (isChecked: boolean) => void;
};

const UntrackedCheckboxListItem = ({
  isChecked,
  onChange,
  trailingIconColor,
  ...rest
}: CheckboxListItemProps) => (
  <UntrackedListItemV2
    role="checkbox"
    aria-checked={isChecked}
    {...rest}
    onPress={() => onChange?.(!isChecked)}
    trailingElement={({ style }) => (
      <View style={style}>
        <CheckboxIndicator isChecked={isChecked} color={trailingIconColor} />
      </View>
    )}
  />
);

export const CheckboxListItem = withTracking(UntrackedCheckboxListItem, {
  componentName: 'CheckboxListItem',
  handlersToTrack: { onChange: 'press' },
});
