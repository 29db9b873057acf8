import { BackHandler } from 'react-native';

/** Takes the phone's own Back from the screens, which would leave the app on the first one. */
export function onBackKey(listener: () => void): () => void {
  const subscription = BackHandler.addEventListener('hardwareBackPress', () => {
    listener();
    return true;
  });
  return () => subscription.remove();
}
