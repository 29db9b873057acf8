import { usePathname } from 'expo-router';
import { useEffect, useState } from 'react';
import { View } from 'react-native';
import { StyleSheet } from 'react-native-unistyles';

/** The time in which two presses are one double press. */
const DOUBLE_PRESS_MS = 300;

/**
 * The second press of a double press would do something on the screen that the first one has opened or
 * uncovered, as open another task after "Done": it ends here.
 */
export function DoublePressGuard() {
  const path = usePathname();
  const [settledPath, setSettledPath] = useState(path);
  useEffect(() => {
    const timer = setTimeout(() => setSettledPath(path), DOUBLE_PRESS_MS);
    return () => clearTimeout(timer);
  }, [path]);
  return path !== settledPath && <View aria-hidden style={StyleSheet.absoluteFill} />;
}
