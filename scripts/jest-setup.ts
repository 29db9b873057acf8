import { runInThisContext } from 'node:vm';
import { initThemeStyles } from '../design-system/src/theme/init-theme-styles';

jest.mock('react-native-worklets', () => ({
  ...jest.requireActual('react-native-worklets/src/mock'),
  getUIRuntimeHolder: () => ({}),
}));

// The phone gives its id from native code.
jest.mock('expo-application', () => ({
  ...jest.requireActual('expo-application'),
  getAndroidId: () => 'test-device',
}));

jest.mock('react-native-keyboard-controller', () =>
  jest.requireActual('react-native-keyboard-controller/jest'),
);

jest.mock(
  'react-native-safe-area-context',
  () => jest.requireActual('react-native-safe-area-context/jest/mock').default,
);

// The phone's fetch goes through native code. Node's own stands outside the tests' context.
Object.defineProperty(globalThis, 'fetch', {
  value: runInThisContext('fetch'),
  configurable: true,
  writable: true,
});

// As the app's entry does, before any style sheet is evaluated.
initThemeStyles();
