jest.mock('react-native-worklets', () => ({
  ...jest.requireActual('react-native-worklets/src/mock'),
  getUIRuntimeHolder: () => ({}),
}));

// Tests run as an iPhone unless told otherwise, and there the phone's own id doesn't exist.
jest.mock('expo-application', () => ({
  ...jest.requireActual('expo-application'),
  getAndroidId: () => 'test-device',
}));
