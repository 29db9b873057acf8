import { Checkbox, Text } from 'design-system';
import type { ComponentProps } from 'react';

type CoverageAddOnCheckboxProps = ComponentProps<typeof Checkbox> & {
  /** What it costs. */
  subText: string;
};

export const CoverageAddOnCheckbox = ({ subText, ...checkbox }: CoverageAddOnCheckboxProps) => (
  <Checkbox {...checkbox}>
    {' '}
    <Text type="body-small" color="onSurfaceVariant">
      {subText}
    </Text>
  </Checkbox>
);
