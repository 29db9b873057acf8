import { Icon } from '../icon';
import type { ColorRole } from '../theme/colors';

type CheckboxIndicatorProps = { isChecked: boolean; isInvalid?: boolean; color?: ColorRole };

export const CheckboxIndicator = ({ isChecked, isInvalid, color }: CheckboxIndicatorProps) => {
  const ownColor = isInvalid ? 'errorText' : isChecked ? 'primaryText' : 'onSurfaceVariant';
  return (
    <Icon
      name={isChecked ? 'checkbox-marked' : 'checkbox-blank-outline'}
      color={color ?? ownColor}
    />
  );
};
