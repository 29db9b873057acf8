import { Platform, type TextInputProps } from 'react-native';

type Autofill = Record<'line1' | 'line2' | 'city', TextInputProps['autoComplete']>;

/**
 * What a field of an address tells the phone or browser that fills it in. React Native takes the
 * browsers' names for the lines, but hands Android those of the region and the city.
 */
export const addressAutofill = Platform.select<Autofill>({
  android: {
    line1: 'street-address',
    line2: 'postal-address-extended',
    city: 'postal-address-locality',
  },
  default: {
    line1: 'address-line1',
    line2: 'address-line2',
    // @ts-expect-error Browsers know it, React Native's types don't.
    city: 'address-level2',
  },
});
