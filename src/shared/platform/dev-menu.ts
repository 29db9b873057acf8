import { DevSettings } from 'react-native';

/** The menu of a development build closes when one of its entries is chosen. */
export type DevMenuItem = { label: string; act: () => void };

/** Other builds have no such menu. */
export function addToDevMenu(items: DevMenuItem[]) {
  if (!__DEV__) return;
  for (const { label, act } of items) DevSettings.addMenuItem(label, act);
}
