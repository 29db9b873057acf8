import type { ComponentProps } from 'react';
import { EditableFormControl } from '../controls/editable-form-control';
import { fillAddress } from './fill-address';

type AddressFormControlProps = ComponentProps<typeof EditableFormControl> & {
  address: Parameters<typeof fillAddress>[0];
};

/** An address as a card: a press opens where it is changed. */
export function AddressFormControl({ address, ...card }: AddressFormControlProps) {
  const { address1, address2, city, state, postalCode } = fillAddress(address);
  return (
    <EditableFormControl
      {...card}
      title={address2 ? `${address1} ${address2}` : address1}
      body={`${city}, ${state.toUpperCase()} ${postalCode}`}
      leadingElement="map-marker"
    />
  );
}
