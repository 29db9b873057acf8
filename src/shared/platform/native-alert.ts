import { Alert } from 'react-native';

export type AlertButton = { text: string; onPress?: () => void };

/** The phone's own alert, above everything else. It closes by its buttons only. */
export const showNativeAlert = (title: string, message: string, buttons: AlertButton[]) =>
  Alert.alert(title, message, buttons, { cancelable: false });
