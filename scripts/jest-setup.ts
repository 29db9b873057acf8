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

// On a phone, native code does this.
jest.mock('expo-crypto', () => {
  const { hash, randomFillSync, randomUUID } = jest.requireActual('node:crypto');
  return {
    ...jest.requireActual('expo-crypto'),
    randomUUID,
    getRandomValues: randomFillSync,
    digest: async (algorithm: string, data: Uint8Array) => hash(algorithm, data, 'buffer'),
    digestStringAsync: async (algorithm: string, text: string) => hash(algorithm, text, 'base64'),
  };
});

// Its other half is native code.
jest.mock('@datadog/mobile-react-native', () => ({
  CoreConfiguration: jest.fn(),
  DdLogs: { debug: jest.fn(), info: jest.fn(), warn: jest.fn(), error: jest.fn() },
  DdRum: { addAction: jest.fn(), addError: jest.fn(), startView: jest.fn() },
  DdSdkReactNative: {
    initialize: jest.fn(),
    addAttribute: jest.fn(),
    setUserInfo: jest.fn(),
    clearUserInfo: jest.fn(),
  },
  ErrorSource: {},
  PropagatorType: {},
  RumActionType: {},
  TrackingConsent: {},
}));

jest.mock('react-native-keyboard-controller', () =>
  jest.requireActual('react-native-keyboard-controller/jest'),
);

jest.mock(
  'react-native-safe-area-context',
  () => jest.requireActual('react-native-safe-area-context/jest/mock').default,
);

// A busy machine takes longer than the second that the library waits for what is to show.
jest.mock('@testing-library/react-native', () => {
  const library = jest.requireActual('@testing-library/react-native');
  library.configure({ asyncUtilTimeout: 10_000 });
  return library;
});

// The phone's fetch goes through native code. Node's own stands outside the tests' context.
Object.defineProperty(globalThis, 'fetch', {
  value: runInThisContext('fetch'),
  configurable: true,
  writable: true,
});

// As the app's entry does, before any style sheet is evaluated.
initThemeStyles();

/** What the app still waits for when a file's last test has ended doesn't keep the tests' process open. */
const letGo = <Schedule extends typeof setTimeout | typeof setInterval>(schedule: Schedule) =>
  ((...args: Parameters<Schedule>) => {
    const timer = (schedule as (...args: unknown[]) => unknown)(...args);
    (timer as NodeJS.Timeout).unref?.();
    return timer;
  }) as Schedule;
globalThis.setTimeout = letGo(globalThis.setTimeout);
globalThis.setInterval = letGo(globalThis.setInterval);
