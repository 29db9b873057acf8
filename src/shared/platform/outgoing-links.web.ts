import { Linking } from 'react-native';

/** The app's own links come back to it, as from another app. */
export async function openByPhone(address: string): Promise<void> {
  if (address.startsWith('hearthlane:')) {
    window.dispatchEvent(new CustomEvent('phone:link', { detail: address }));
  } else {
    await Linking.openURL(address);
  }
}
