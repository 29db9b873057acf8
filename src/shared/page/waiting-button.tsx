import { Button } from 'design-system';
import type { ComponentProps } from 'react';
import { View } from 'react-native';
import { ButtonSpinner } from './button-spinner';

type WaitingButtonProps = ComponentProps<typeof Button> & {
  /** The server is being asked because of a press: a further one does nothing. */
  isWaiting?: boolean;
};

/** A button whose press may take a while, and then shows that it does. */
export const WaitingButton = ({ isWaiting, isDisabled, style, ...button }: WaitingButtonProps) => (
  <View style={style}>
    <Button {...button} isDisabled={isDisabled || isWaiting} />
    {isWaiting && <ButtonSpinner />}
  </View>
);
