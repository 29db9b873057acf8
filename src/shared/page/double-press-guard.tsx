import { usePathname } from 'expo-router';
import { useState } from 'react';
import { View } from 'react-native';
import { StyleSheet } from 'react-native-unistyles';
import { useTimeout } from '@/shared/hooks/use-timeout';

/** The time in which two presses are one double press. */
const DOUBLE_PRESS_MS = 300;

/**
 * The second press of a double press would do something on the screen that the first one has opened or
 * uncovered, as open another task after "Done": it ends here.
 */
export function DoublePressGuard() {
  const path = usePathname();
  const [settledPath, setSettledPath] = useState(path);
  useTimeout(() => setSettledPath(path), DOUBLE_PRESS_MS, path);
  return path !== settledPath && <View aria-hidden style={StyleSheet.absoluteFill} />;
}
