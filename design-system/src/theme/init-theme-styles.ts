import { StyleSheet } from 'react-native-unistyles';
import { isWeb } from '../platform-flags';
import { breakpoints } from './breakpoints';
import { mendBrowserStyles } from './mend-browser-styles';
import { darkTheme, lightTheme, type Theme } from './themes';

type Breakpoints = typeof breakpoints;

declare module 'react-native-unistyles' {
  interface UnistylesThemes {
    light: Theme;
    dark: Theme;
  }
  interface UnistylesBreakpoints extends Breakpoints {}
}

/**
 * Registers both themes and the breakpoints. The first thing an entry calls: a style sheet that is
 * evaluated earlier has no theme. The theme follows the device's light or dark setting.
 */
export const initThemeStyles = () => {
  if (isWeb) mendBrowserStyles();
  StyleSheet.configure({
    themes: { light: lightTheme, dark: darkTheme },
    // Compared in points. The library's setting of that name would divide a phone's width twice.
    breakpoints,
    // Style sheets compute with colours (`replaceAlpha`), so they need values, not variables.
    settings: { adaptiveThemes: true, CSSVars: false },
  });
};
