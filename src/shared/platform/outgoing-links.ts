import { Linking } from 'react-native';

/** Has the phone open an address: a call, a mail, a browser, another app or a link of this one. */
export const openByPhone = (address: string): Promise<void> => Linking.openURL(address);
