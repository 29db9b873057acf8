import type { ReactNode } from 'react';
import { PressableSurface, type PressableSurfaceProps } from '../press/pressable-surface';
import { Text } from '../text';
import { withTracking } from '../tracking/with-tracking';
import { CheckboxIndicator } from './checkbox-indicator';
import { ControlHalo } from './control-halo';
import { controlRowStyles } from './control-row-styles';

type CheckboxProps = Omit<PressableSurfaceProps, 'children' | 'layerColor' | 'onPress'> & {
  text?: string;
  isChecked: boolean;
  onChange?: (isChecked: boolean) => void;
  isInvalid?: boolean;
  maxFontSizeMultiplier?: number;
  /** What goes on after the text in the same line, such as a price. */
  children?: ReactNode;
};

const UntrackedCheckbox = ({
  text,
  isChecked,
  onChange,
  isInvalid,
  isDisabled,
  maxFontSizeMultiplier,
  style,
  children,
  ...rest
}: CheckboxProps) => (
  <PressableSurface
    role="checkbox"
    aria-checked={isChecked}
    {...rest}
    isDisabled={isDisabled}
    onPress={() => onChange?.(!isChecked)}
    style={[controlRowStyles.row, isDisabled && controlRowStyles.disabled, style]}
  >
    {(states) => (
      <>
        <ControlHalo states={states}>
          <CheckboxIndicator isChecked={isChecked} isInvalid={isInvalid} />
        </ControlHalo>
        <Text
          type="body-large"
          maxFontSizeMultiplier={maxFontSizeMultiplier}
          style={controlRowStyles.text}
        >
          {text}
          {children}
        </Text>
      </>
    )}
  </PressableSurface>
);

export const Checkbox = withTracking(UntrackedCheckbox, {
  componentName: 'Checkbox',
  handlersToTrack: { onChange: 'press' },
});
